namespace Engine;

/// <summary>Something loaded by its address.</summary>
public sealed class Asset : IDisposable
{
    readonly Pictures pictures;

    internal Asset(string address, object value, Pictures pictures) => (Address, Value, this.pictures) = (address, value, pictures);

    public string Address { get; }

    public object Value { get; }

    /// <summary>The pictures that the value shows when it appears.</summary>
    internal IEnumerable<Sprite> Art => ArtOf(Value);

    internal static IEnumerable<Sprite> ArtOf(object value) => value switch
    {
        Sprite sprite => [sprite],
        ITemplate<Component> template => template.Sample.Object.Below<Image>(inactive: true)
            .Select(image => image.Sprite).OfType<Sprite>().Where(sprite => sprite.Source == null).Distinct(),
        _ => [],
    };

    /// <summary>Drops what was rasterised and never shown. Shown pictures give way by themselves.</summary>
    public void Dispose()
    {
        foreach (var sprite in Art) pictures.Forget(sprite);
    }
}
