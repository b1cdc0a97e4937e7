using System.Numerics;

namespace Engine;

public static class Numbers
{
    public static bool Near(float a, float b) =>
        MathF.Abs(a - b) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);

    /// <summary>Moves towards a goal like a spring that never swings over; call it once a frame.</summary>
    public static float SmoothDamp(float from, float to, ref float speed, float time, float delta)
    {
        var omega = 2 / MathF.Max(0.0001f, time);
        var x = omega * delta;
        var decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        var change = from - to;
        var push = (speed + omega * change) * delta;
        speed = (speed - omega * push) * decay;
        var result = to + (change + push) * decay;
        if (to > from != result > to) return result;
        speed = 0;
        return to;
    }

    public static Vector3 SmoothDamp(Vector3 from, Vector3 to, ref Vector3 speed, float time, float delta) =>
        new(SmoothDamp(from.X, to.X, ref speed.X, time, delta),
            SmoothDamp(from.Y, to.Y, ref speed.Y, time, delta),
            SmoothDamp(from.Z, to.Z, ref speed.Z, time, delta));

    /// <summary>The vector at length 1; a vector without a length stays without.</summary>
    public static Vector3 Direction(Vector3 vector)
    {
        var length = vector.Length();
        return length > 1e-5f ? vector / length : Vector3.Zero;
    }

    /// <summary>From 0 to 180; 0 when one of them has no length.</summary>
    public static float DegreesBetween(Vector3 a, Vector3 b)
    {
        var lengths = MathF.Sqrt(a.LengthSquared() * b.LengthSquared());
        return lengths < 1e-15f ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(a, b) / lengths, -1, 1)) * (180 / MathF.PI);
    }

    /// <summary>Turns evenly from one direction to the other, while the length changes evenly too.</summary>
    public static Vector3 Slerp(Vector3 from, Vector3 to, float part)
    {
        var (start, end) = (Direction(from), Direction(to));
        var angle = DegreesBetween(start, end) * (MathF.PI / 180);
        if (angle < 1e-3f) return Vector3.Lerp(from, to, part);

        // To the opposite any way is as short: what lies on the ground stays there.
        var axis = Vector3.Cross(start, end);
        if (axis.Length() < 1e-3f) axis = Vector3.UnitY - start * start.Y;
        if (axis.Length() < 1e-3f) axis = Vector3.UnitX;
        var turn = Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), angle * part);
        return Vector3.Transform(start, turn) * float.Lerp(from.Length(), to.Length(), part);
    }

    /// <summary>Turns about z, then x, then y.</summary>
    public static Quaternion Turn(Vector3 degrees)
    {
        var radians = degrees * (MathF.PI / 180);
        return Quaternion.CreateFromYawPitchRoll(radians.Y, radians.X, radians.Z);
    }

    /// <summary>The angles that <see cref="Turn"/> needs for this rotation, each from 0 to 360.</summary>
    public static Vector3 Degrees(Quaternion turn)
    {
        var m = Matrix4x4.CreateFromQuaternion(turn);
        var sine = Math.Clamp(-m.M32, -1, 1);
        var x = MathF.Asin(sine);
        float y, z;
        if (MathF.Abs(sine) < 0.99999f)
        {
            y = MathF.Atan2(m.M31, m.M33);
            z = MathF.Atan2(m.M12, m.M22);
        }
        else
        {
            // Looking straight up or down, y and z turn about one axis: give all to y.
            y = MathF.Atan2(-m.M13, m.M11);
            z = 0;
        }

        return new(Wrap(x), Wrap(y), Wrap(z));

        static float Wrap(float radians)
        {
            var degrees = radians * (180 / MathF.PI);
            if (degrees < 0) degrees += 360;
            return degrees >= 360 ? 0 : degrees;
        }
    }

    /// <summary>The rotation whose z axis points along <paramref name="forward"/>.</summary>
    public static Quaternion Look(Vector3 forward, Vector3 up)
    {
        if (forward.LengthSquared() < 1e-12f) return Quaternion.Identity;
        var z = Vector3.Normalize(forward);
        var x = Vector3.Cross(up, z);
        x = x.LengthSquared() < 1e-12f ? Vector3.Normalize(Vector3.Cross(Vector3.UnitZ, z)) : Vector3.Normalize(x);
        if (float.IsNaN(x.X)) x = Vector3.UnitX;
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }
}
