using System.Globalization;

namespace Halvark.LiveOpsClient;

/// <summary>Shows one side of the piggy bank.</summary>
public abstract class BasePiggyBankContainerComponent : BaseContainerElementComponent<PiggyBankContainerLayoutValue>
{
    internal static string TextOf(float amount) => amount.ToString("0.00", CultureInfo.InvariantCulture);
}
