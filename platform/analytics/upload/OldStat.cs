/*
 * Turns a stored element of a lower format version into a Stat, which StoredEvents then serializes
 * to JSON. The caller has already taken the version byte; the rest carries no field names, so
 * order and version alone decide what is read. A field the version does not have gets its default,
 * and no bytes are taken for it.
 */
namespace Halvark;

/// <summary>Reads the events that early versions of the game have left in the file, field by field.</summary>
static class OldStat
{
    public static Stat Read(BinaryReader reader, byte version)
    {
        if (version == 0) return new();
        _ = reader.ReadByte();
        // Initializers run from top to bottom, which is the order of the bytes: moving one shifts
        // all that follow.
        return new()
        {
            Name = reader.ReadString(),
            AppVersion = reader.ReadString(),
            Payload = ReadPayload(reader, version),
            CreatedAt = reader.ReadString(),
            Offline = version >= 2 && reader.ReadBoolean(),
            SessionNumber = version >= 3 ? reader.ReadInt32() : 0,
            GameType = ReadText(),
            ScreenName = ReadText(),
            ArgumentType = ReadText(),
            ArgumentValue = ReadText(),
            Subgame = ReadText(),
            Id = version >= 5 ? reader.ReadInt32() : 0,
        };

        string? ReadText() => version >= 4 && reader.ReadByte() == 1 ? reader.ReadString() : null;
    }

    static Dictionary<string, object?>? ReadPayload(BinaryReader reader, byte version)
    {
        var count = reader.ReadInt32();
        if (count <= 0) return null;
        var payload = new Dictionary<string, object?>();
        // The key is read before its value, and a repeated key keeps the last value. Below version
        // 6 each value is a plain string without a type byte.
        for (; count > 0; count--) payload[reader.ReadString()] = version >= 6 ? ReadValue(reader) : reader.ReadString();
        return payload;
    }

    static object? ReadValue(BinaryReader reader) => reader.ReadByte() switch
    {
        0 => null,
        1 => reader.ReadInt32(),
        2 => reader.ReadSingle(),
        3 => reader.ReadDouble(),
        4 => reader.ReadDecimal(),
        6 => reader.ReadInt64(),
        7 => reader.ReadByte(),
        8 => reader.ReadBoolean(),
        _ => reader.ReadString(),
    };
}
