/** The number of the customer who is signed in, known before the first page opens. None for a guest. */
let customerNo: string | undefined;

export const currentCustomer = () => customerNo;

export const setCurrentCustomer = (number: string | undefined) => {
  customerNo = number;
};
