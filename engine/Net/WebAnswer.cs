using System.Text;

namespace Engine;

public sealed record WebAnswer(WebResult Result, int Status, byte[] Bytes, string? Error)
{
    public string Text => Encoding.UTF8.GetString(Bytes);
}
