using System.Numerics;
using Engine;

namespace Halvark;

/// <summary>Knows figures that the pointer draws in one go. They open what is not meant for players.</summary>
public sealed class DebugGesturesDetector : ComponentSingletonDontDestroy<DebugGesturesDetector>
{
    readonly List<DebugGestureSymbol> symbolDefinitions = [];
    readonly List<GestureDirection> movementDirectionsRecord = [];
    Vector2 mousePosition;

    public event Action<string>? GestureSymbolDetected;

    public bool DetectGestures { get; set; }

    /// <summary>Higher values need less movement.</summary>
    public float BaseGestureThreshold { get; set; } = 5;

    /// <summary>Higher values need faster movement.</summary>
    public float MousePositionDriftCoefficient { get; set; } = 5;

    /// <summary>The length of one step in pixels.</summary>
    float GestureThreshold => Math.Min(App.Current.Screen.Size.X, App.Current.Screen.Size.Y) / BaseGestureThreshold;

    /// <summary>Of symbols with the same directions, the first one counts. A known name is not added again.</summary>
    public void AddGestureSymbol(DebugGestureSymbol symbol)
    {
        if (!symbolDefinitions.Exists(known => known.Name == symbol.Name)) symbolDefinitions.Add(symbol);
    }

    public void AddGestureSymbol(string name, params IReadOnlyList<GestureDirection> gestures) => AddGestureSymbol(new DebugGestureSymbol(name, gestures));

    /// <summary>The direction nearest to an angle, which is counted anticlockwise from the right.</summary>
    public static GestureDirection DirectionFromAngle(float degrees) => (GestureDirection)((int)MathF.Floor((degrees + 22.5f) / 45) & 7);

    protected override void OnFrame(float delta)
    {
        if (!DetectGestures) return;
        var pointer = App.Current.Input.Pointer;
        if (pointer.WentDown()) mousePosition = pointer.Position;
        if (pointer.IsHeld()) Follow(pointer.Position, delta);
        if (pointer.WentUp()) Recognise();
    }

    void Follow(Vector2 position, float delta)
    {
        var way = position - mousePosition;
        if (way.Length() < GestureThreshold)
        {
            // Slow movement never adds up to a step.
            mousePosition += way * Math.Clamp(delta * MousePositionDriftCoefficient, 0, 1);
            return;
        }

        mousePosition = position;
        var direction = DirectionFromAngle(float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));
        if (movementDirectionsRecord is not [.., var last] || last != direction) movementDirectionsRecord.Add(direction);
    }

    void Recognise()
    {
        var symbol = symbolDefinitions.Find(symbol => symbol.Gestures.SequenceEqual(movementDirectionsRecord));
        movementDirectionsRecord.Clear();
        if (symbol != null) GestureSymbolDetected?.Invoke(symbol.Name);
    }
}
