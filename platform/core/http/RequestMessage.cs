using Newtonsoft.Json;

namespace Halvark;

/// <summary>What is sent. Only members with a JSON name are written.</summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class RequestMessage
{
    /// <summary>Asks for a signature of the body.</summary>
    public virtual bool Signed => false;
}
