/*
 * Carries who asks for support; in the default value both are null.
 */
namespace Halvark;

public readonly record struct UserCredentials(string? UserName, string? UserEmail);
