using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Light that turns slowly behind what is shown. All rays stand alike at any time, so that one screen can take over from another.</summary>
sealed class Rays : Component
{
    const float DegreesPerSecond = 15;

    public static SceneObject Create(float size, Color color, Vector2 position = default) => new("Rays")
    {
        Box = { Size = new(size), Position = position },
        Components = [new Rays(), new Image { Sprite = Art.Rays, Color = color }],
    };

    protected override void OnStarted() => Turn();

    protected override void OnFrame(float delta) => Turn();

    void Turn() => Object.Degrees = new(0, 0, (float)(App.Current.Clock.GameTime * DegreesPerSecond % 360));
}
