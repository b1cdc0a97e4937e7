namespace Desktop;

/// <summary>Answers the requests to one path. Every class of this kind is found by the server.</summary>
interface IEndpoint
{
    /// <summary>All that lies below it belongs to it too.</summary>
    string Path { get; }

    ServerAnswer Answer(ServerRequest request);
}
