/*
 * Holds the shaders of the map and the names of the values that steer them. Things and Route share
 * one function that pales whatever lies above a given height, so land and route fade alike at the
 * same border. Route, its glow and the rainbow also take values per vertex, so objects that share
 * a material can each show their own progress.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>How the map is drawn. What lies behind the rainbow is pale.</summary>
static class MapMaterials
{
    /// <summary>
    /// These names also stand as plain text in the shaders below, so a constant and its shader have
    /// to be renamed together.
    /// </summary>
    public const string DesaturationOrigin = "DesaturationOrigin";
    public const string DesaturationMargin = "DesaturationMargin";
    /// <summary>
    /// From 0 to 1, counted from the end where uv.x is 1. With 0.25 on a line of length 460, the
    /// first 115 are drawn in red.
    /// </summary>
    public const string Fill = "_Fill";
    /// <summary>
    /// Sets the number of dashes, rounded so that only whole ones fit: 480 / 46 gives 10 dashes, 48
    /// apart.
    /// </summary>
    public const string Length = "_Length";
    /// <summary>
    /// At 0 the whole rainbow shows, and at 1 none of it. At 0.5 it is gone up to 0.15 of the width
    /// on either side of the middle, with a soft edge beyond.
    /// </summary>
    public const string Melted = "_Melted";

    /// <summary>Higher than any map.</summary>
    static readonly Vector4 Nowhere = new(0, 1e9f, 0, 0);

    /// <summary>
    /// Fades in over the margin above the origin: with an origin of 1000 and a margin of 100, a
    /// point at 1050 is half pale. Stands before shade() in each shader that uses it, as GLSL wants
    /// a function declared before its call.
    /// </summary>
    const string Pale = """
        vec4 pale(vec4 color)
        {
            float far = clamp((world.y - DesaturationOrigin.y) / DesaturationMargin, 0.0, 1.0);
            float grey = dot(color.rgb, vec3(0.3, 0.59, 0.11));
            vec3 closed = mix(mix(vec3(grey), color.rgb, 0.55), vec3(0.86, 0.87, 0.95) * color.a, 0.3);
            return vec4(mix(color.rgb, closed, far), color.a);
        }

        """;

    /// <summary>Land, scenery and levels.</summary>
    public static readonly Material Things = new(new("MapThings", Pale + "vec4 shade() { return pale(art(picture, uv) * tint); }")
    {
        Defaults = Closing(),
    });

    /// <summary>
    /// The way from a level back to the one before. It is filled from there, so at the far end of the line first.
    /// </summary>
    public static readonly Material Route = new(new("MapRoute", Pale + """
        vec4 shade()
        {
            const float width = 50.0;
            float side = abs(uv.y - 0.5) * width;
            float soft = max(fwidth(uv.y) * width, 0.5);
            float from = (1.0 - uv.x) * _Length;
            vec4 color = vec4(0.788, 0.6, 0.4, 1.0);
            color.rgb = mix(color.rgb, vec3(1.0, 0.965, 0.878), smoothstep(18.5 + soft / 2.0, 18.5 - soft / 2.0, side));

            float steps = max(1.0, floor(_Length / 46.0 + 0.5));
            float place = (fract(from / _Length * steps) - 0.5) * _Length / steps;
            float dash = length(vec2(max(abs(place) - 9.0, 0.0), side)) - 5.0;
            vec3 ink = mix(vec3(0.804, 0.749, 0.682), vec3(0.918, 0.31, 0.329), step(from, _Fill * _Length));
            color.rgb = mix(color.rgb, ink, smoothstep(soft / 2.0, -soft / 2.0, dash));
            return pale(color * smoothstep(23.0 + soft / 2.0, 23.0 - soft / 2.0, side)) * tint.a;
        }
        """)
    {
        Defaults = Closing().Set(Fill, 0).Set(Length, 1),
        PerVertex = [Fill, Length],
    });

    /// <summary>Light that runs ahead on the part that is being filled.</summary>
    public static readonly Material RouteGlow = new(new("MapRouteGlow", """
        vec4 shade()
        {
            float side = abs(uv.y - 0.5) * 2.0;
            float behind = _Fill - (1.0 - uv.x);
            float light = smoothstep(1.0, 0.2, side) * smoothstep(-0.04, 0.0, behind) * smoothstep(0.5, 0.0, behind);
            return vec4(1.0, 0.93, 0.62, 0.0) * light * 0.8 * tint.a;
        }
        """)
    {
        Defaults = new ShaderValues().Set(Fill, 0),
        PerVertex = [Fill],
    });

    /// <summary>Goes from its middle outwards.</summary>
    public static readonly Material Rainbow = new(new("MapRainbow", """
        vec4 shade()
        {
            return art(picture, uv) * tint * smoothstep(0.0, 0.3, abs(uv.x - 0.5) + 0.3 - _Melted * 0.9);
        }
        """)
    {
        Defaults = new ShaderValues().Set(Melted, 0),
        PerVertex = [Melted],
    });

    /// <summary>
    /// Runs while the materials above are being initialized, so Nowhere has to stay declared before
    /// them: static fields are set in the order of the text.
    /// </summary>
    static ShaderValues Closing() => new ShaderValues().Set(DesaturationOrigin, Nowhere).Set(DesaturationMargin, 100);
}
