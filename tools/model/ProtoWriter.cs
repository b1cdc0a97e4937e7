/*
 * Builds a message in memory by appending fields in the order of the calls, which return the
 * writer itself for chaining. Nested messages are finished first and then copied in as bytes.
 */
using System.Text;

namespace Model;

/// <summary>Writes messages in the binary form of protocol buffers: each field with its number.</summary>
sealed class ProtoWriter
{
    readonly MemoryStream bytes = new();

    public byte[] ToArray() => bytes.ToArray();

    public ProtoWriter Number(int field, long value)
    {
        Varint((ulong)field << 3);
        Varint((ulong)value);
        return this;
    }

    public ProtoWriter Text(int field, string text) => Bytes(field, Encoding.UTF8.GetBytes(text));

    public ProtoWriter Message(int field, ProtoWriter message) => Bytes(field, message.ToArray());

    public ProtoWriter Bytes(int field, byte[] content)
    {
        // The low three bits of the tag are the wire type: 2 announces a length and that many
        // bytes, 0 in Number a varint.
        Varint((ulong)field << 3 | 2);
        Varint((ulong)content.Length);
        bytes.Write(content);
        return this;
    }

    /// <summary>
    /// Seven bits per byte, lowest first, the top bit set while more follow: 300 becomes AC 02.
    /// </summary>
    void Varint(ulong value)
    {
        for (; value > 0x7f; value >>= 7) bytes.WriteByte((byte)(value | 0x80));
        bytes.WriteByte((byte)value);
    }
}
