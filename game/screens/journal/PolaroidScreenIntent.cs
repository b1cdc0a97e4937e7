namespace Tiles;

/// <param name="Photo">As it was when its category was opened.</param>
public sealed record PolaroidScreenIntent(ElementPhotoContainerModel Photo);
