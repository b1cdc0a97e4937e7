/*
 * Makes a tile of shadow, body and icon and moves it a little in each frame. Make builds the
 * object and hands the tile's own ShaderValues to body and icon, so OnFrame changes both by
 * setting a value once. The shadow gets no values and keeps the defaults of zero. All parts share
 * one material, and grey and glint are passed per vertex, so tiles can differ without a material
 * of their own.
 */
using System.Numerics;

namespace Engine.Tests;

/// <summary>A tile of three sprites that sways, with its own tint, grey value and glint.</summary>
sealed class SpecimenTile : Component
{
    static readonly Sprite Shadow = Sprite.Svg("art/parts/tile-shadow", 176, 200);
    static readonly Sprite Body = Sprite.Svg("art/parts/tile-body", 126, 150);
    static readonly Sprite[] Icons = [.. new[] { "anchor", "cherries", "teacup", "lemon", "fish", "key" }.Select(name => Sprite.Svg($"art/tiles/{name}", 96, 96))];

    // All three parts use it, so that the whole board is one draw call.
    static readonly Material Material = new(new("SpecimenTile", """
        vec4 shade()
        {
            vec4 color = art(picture, uv) * tint;
            float band = max(0.0, 1.0 - abs(uv.x + uv.y - _Glint * 3.0 + 0.5) * 6.0);
            color.rgb += color.a * band * 0.5;
            return vec4(mix(color.rgb, vec3(dot(color.rgb, vec3(0.3, 0.6, 0.1))), _Grey), color.a);
        }
        """) { Defaults = new ShaderValues().Set("_Grey", 0).Set("_Glint", 0), PerVertex = ["_Grey", "_Glint"] });

    readonly ShaderValues values = new();
    /// <summary>
    /// The resting place. The sway is added to it afresh in each frame, so errors do not pile up
    /// and the tile does not drift.
    /// </summary>
    Vector3 place;
    /// <summary>
    /// Starts a tenth of a second later for each index, so neighbouring tiles are out of step.
    /// </summary>
    float age;

    public static SceneObject Make(int index, Vector3 place)
    {
        var tile = new SpecimenTile { place = place, age = index * 0.1f };
        // The first 150 tiles are the three lower layers of 50 that Specimen lays out, and only
        // the top layer keeps its full colour. The two numbers must change together.
        var tint = index < 150 ? Color.Parse("#B8B0C8") : Color.White;
        return new("Tile")
        {
            Position = place,
            Components = [tile, new SortGroup()],
            Children =
            [
                new("Shadow") { Components = [new Image { Sprite = Shadow, Material = Material, Color = Color.White.WithAlpha(0.36f) }] },
                new("Body") { Components = [new Image { Sprite = Body, Material = Material, Values = tile.values, Color = tint }] },
                new("Icon")
                {
                    Position = new(0, 0.05f, 0),
                    Components = [new Image { Sprite = Icons[index % Icons.Length], Material = Material, Values = tile.values, Color = tint }],
                },
            ],
        };
    }

    protected override void OnFrame(float delta)
    {
        age += delta;
        Object.Position = place + new Vector3(MathF.Sin(age) * 0.05f, MathF.Cos(age) * 0.05f, 0);
        // Goes from 0 to 1 and back in about 9.4 seconds, since the absolute value halves the
        // period of the sine.
        values.Set("_Grey", MathF.Abs(MathF.Sin(age / 3)));
        // Repeats every second. The shader centres the bright band where uv.x + uv.y is 3 * _Glint
        // - 0.5, so it travels from -0.5 to 2.5 and then begins again.
        values.Set("_Glint", age % 1);
    }
}
