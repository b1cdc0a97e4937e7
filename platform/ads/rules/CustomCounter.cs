namespace Halvark.Ads;

/// <summary>A number of the game, an int or a float.</summary>
sealed class CustomCounter(Func<int>? access)
{
    object? value;

    public object? CurrentValue
    {
        get => access != null ? access() : value;
        set => this.value = value;
    }

    /// <summary>As it was when an advert was shown last.</summary>
    public object? CachedValue { get; private set; }

    public void Reset() => CachedValue = CurrentValue;
}
