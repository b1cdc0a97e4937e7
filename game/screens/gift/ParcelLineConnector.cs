using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>The strings between a parachute and its parcel, which sway each in their own way.</summary>
public sealed class ParcelLineConnector : Component
{
    const float Width = 5;
    const float Softness = 2;

    static readonly Color Cord = Color.Parse("#8A5A35");

    /// <summary>From the lower edge of the parachute, as seen from its top, to the lid of the parcel, as seen from its middle.</summary>
    static readonly (Vector3 OnParachute, Vector3 OnParcel)[] Strings =
    [
        (new(-168, -156, 0), new(-54, 66, 0)), (new(-145, -169, 0), new(-54, 66, 0)), (new(-84, -179, 0), new(-30, 58, 0)),
        (new(0, -182, 0), new(-30, 58, 0)), (new(0, -182, 0), new(30, 58, 0)), (new(84, -179, 0), new(30, 58, 0)),
        (new(145, -169, 0), new(54, 66, 0)), (new(168, -156, 0), new(54, 66, 0)),
    ];

    readonly SceneObject parachute;
    readonly SceneObject parcel;
    readonly Line[] lines = [.. Strings.Select(_ => new Line { Width = Width, Softness = Softness, Color = Cord })];

    public ParcelLineConnector(SceneObject parachute, SceneObject parcel)
    {
        (this.parachute, this.parcel) = (parachute, parcel);
        _ = new SceneObject("Strings") { Components = [this], Children = [.. lines.Select(line => new SceneObject("String") { Components = [line] })] };
    }

    protected override void OnLateFrame()
    {
        for (var i = 0; i < lines.Length; i++)
            lines[i].Points = [Place(parachute, Strings[i].OnParachute), Place(parcel, Strings[i].OnParcel)];

        Vector3 Place(SceneObject end, Vector3 point) => Object.ToLocal(Vector3.Transform(point, end.LocalToWorld));
    }
}
