/*
 * Ends a test with the reason, and the logged exception if one caused it.
 */
namespace Engine;

public sealed class TestFailure(string message, Exception? cause = null) : Exception(message, cause);
