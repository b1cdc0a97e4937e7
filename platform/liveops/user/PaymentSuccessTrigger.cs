/*
 * Reports a payment as payment_success, with its price and section as arguments.
 */
namespace Halvark.LiveOpsClient;

public sealed class PaymentSuccessTrigger : BaseTrigger
{
    public PaymentSuccessTrigger(float price, string section) : base("payment_success")
    {
        Arguments["price"] = price;
        Arguments["section"] = section;
    }
}
