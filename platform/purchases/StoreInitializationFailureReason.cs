/*
 * Says why the store could not start; InApps3 sends the member's name to analytics, so renaming
 * one changes the reports.
 */
namespace Halvark;

public enum StoreInitializationFailureReason
{
    PurchasingUnavailable = 0,
    NoProductsAvailable = 1,
    AppNotKnown = 2,
}
