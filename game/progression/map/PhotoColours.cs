/*
 * Draws a photo faded above a moving edge and in full colour below it. Rise moves that edge by
 * writing new shader values to the photo on each step, so the photo has to use the Regaining
 * material for it to be seen. The edge starts below the picture and ends above it, so 0 is wholly
 * faded and 1 wholly coloured in spite of its waves.
 */
using Engine;

namespace Tiles;

/// <summary>A photo has only those colours that its place has regained. They rise from below, behind a line of light.</summary>
static class PhotoColours
{
    public const string Coloured = "_Coloured";
    public const string Light = "_Light";

    public static readonly Material Regaining = new(new("PhotoRegainingColours", """
        vec4 shade()
        {
            vec4 color = art(picture, uv) * tint;
            vec3 faded = mix(vec3(dot(color.rgb, vec3(0.3, 0.59, 0.11))), vec3(0.8, 0.78, 0.9) * color.a, 0.45);
            float edge = _Coloured * 1.16 - 0.08 + 0.018 * sin(uv.x * 14.0 + _Coloured * 20.0);
            float below = smoothstep(0.03, -0.03, uv.y - edge);
            float light = smoothstep(0.05, 0.0, abs(uv.y - edge)) * 0.6 * _Light * color.a;
            return vec4(mix(faded, color.rgb, below) + light, color.a);
        }
        """)
    {
        Defaults = Of(1).Set(Light, 0),
        PerVertex = [Coloured, Light],
    });

    /// <param name="part">0 to 1.</param>
    public static ShaderValues Of(float part) => new ShaderValues().Set(Coloured, part);

    public static Tween Rise(Image photo, float from, float to, float seconds)
    {
        return Tween.To(photo, () => 0f, Show, 1, seconds).Ease(Ease.InOutQuad);

        // Going from 0.2 to 0.6, the middle of the tween shows 0.4 with the light at its
        // brightest. The sine is zero at both ends, so no line stays behind, and a fall has no
        // light.
        void Show(float part) => photo.Values = Of(from + part * (to - from)).Set(Light, to > from ? MathF.Sin(part * MathF.PI) : 0);
    }
}
