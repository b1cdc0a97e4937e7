namespace Halvark.Ads;

/// <summary>A model with all that belongs to it.</summary>
sealed record MLAdCheckBundle(string Url, MLAdCheckConfig Config, ModelInference Model)
{
    public string Id { get; } = Guid.NewGuid().ToString();
}
