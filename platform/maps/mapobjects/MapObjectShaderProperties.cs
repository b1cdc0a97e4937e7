/*
 * Names the shader properties that sprites and meshes set; each must match the shader's own
 * spelling.
 */
namespace Halvark.Corvel.Parlo.Maps.MapObjects;

public static class MapObjectShaderProperties
{
    public const string SkewOffset = "_SkewOffset";
    public const string HorizontalSkew = "_MainTexHorizontalSkew";
    public const string VerticalSkew = "_MainTexVerticalSkew";
    public const string Color = "_Color";
}
