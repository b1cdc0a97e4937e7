namespace Halvark;

sealed class UnconsumedRequest : GameServerRequest;
