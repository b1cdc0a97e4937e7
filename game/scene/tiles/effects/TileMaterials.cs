using Engine;

namespace Tiles;

/// <summary>How the faces of special tiles are drawn. All that differs between tiles travels with their vertices.</summary>
static class TileMaterials
{
    /// <summary>A shine passes over the face from left to right.</summary>
    public static readonly Material Rainbow = new(new("TileRainbow", """
        vec4 shade()
        {
            vec4 face = art(picture, uv) * tint;
            float shine = smoothstep(0.14, 0.0, abs(uv.x + 0.35 * uv.y - mix(-0.2, 1.55, _PassoverTime01)));
            return face + vec4(0.65 * shine * face.a * tint.rgb, 0.0);
        }
        """)
    {
        Defaults = new ShaderValues().Set("_PassoverTime01", 0),
        PerVertex = ["_PassoverTime01"],
    });

    /// <summary>A golden shell with the icon on it. Where it has broken off, the ivory of the tile shows.</summary>
    public static readonly Material Golden = new(new("TileGolden", """
        vec4 shade()
        {
            vec4 shell = art(picture, uv);
            vec2 face = vec2(uv.x, (uv.y * 150.0 - 20.0) / 130.0);
            float jag = 0.05 * sin(face.x * 31.0) * sin(face.y * 27.0);
            vec2 side = step(vec2(0.5 + jag), face);
            float fragment = side.y > 0.5 ? side.x : 3.0 - side.x;
            float broken = step(fragment + 0.5, _BreakAmount);
            shell.rgb = mix(shell.rgb, vec3(1.0, 0.97, 0.9) * shell.a, 0.85 * broken);

            vec2 at = (face - 0.5) * vec2(126.0, 130.0) / 104.0 + 0.5;
            vec4 icon = art(_IconTexture, clamp(at, 0.0, 1.0)) * step(abs(at.x - 0.5), 0.5) * step(abs(at.y - 0.5), 0.5);
            vec4 color = (icon + shell * (1.0 - icon.a)) * tint;

            float glint = smoothstep(0.2, 0.0, abs((face.x + face.y) / 2.0 - mix(1.3, -0.3, _PassoverTime01)));
            float glow = 0.5 * glint * _PassoverGlowPow * (1.0 - broken) + 0.6 * _GoldOverflowValue;
            color.rgb += vec3(1.0, 0.9, 0.55) * glow * color.a;
            color.rgb = mix(color.rgb, vec3(1.0, 0.8, 0.25) * color.a, 0.5 * _GoldOverflowBlend01);
            return color;
        }
        """)
    {
        Defaults = new ShaderValues()
            .Set("_BreakAmount", 0)
            .Set("_PassoverTime01", 0)
            .Set("_PassoverGlowPow", 1)
            .Set("_GoldOverflowValue", 0)
            .Set("_GoldOverflowBlend01", 0)
            .Set("_IconTexture", default(Sprite)),
        PerVertex = ["_BreakAmount", "_PassoverTime01", "_PassoverGlowPow", "_GoldOverflowValue", "_GoldOverflowBlend01", "_IconTexture"],
    });
}
