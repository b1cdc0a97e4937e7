namespace Tiles;

public interface IBoosterUnlocker : IAbilityUnlocker
{
    /// <summary>Null while the booster is not configured.</summary>
    BoosterUnlockConfig? UnlockerConfig { get; }
}
