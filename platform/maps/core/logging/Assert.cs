/*
 * Throws when a check fails, and puts the tag before messages for the exceptions and for Logger.
 * IsFalse and IsNotNull both end in IsTrue. Where the symbol is not defined, calls to the checks
 * vanish together with their arguments, so no argument may do work that the program needs.
 */
using System.Diagnostics;

namespace Halvark.Corvel.Parlo.Core.Logging;

/// <summary>Checks that exist only in builds that define <see cref="Condition"/>.</summary>
public static class Assert
{
    public const string Condition = "PARLO_ENABLE_ASSERT";
    public const string Format = "[Parlo] {0}";

    [Conditional(Condition)]
    public static void IsTrue(bool value, string message)
    {
        if (!value) throw new InvalidOperationException(GetFormattedMessage(message));
    }

    [Conditional(Condition)]
    public static void IsFalse(bool value, string message) => IsTrue(!value, message);

    [Conditional(Condition)]
    public static void IsNotNull(object? value, string message) => IsTrue(value != null, message);

    /// <summary>
    /// Not conditional, as Logger needs it in all builds. The message goes in as an argument, so
    /// braces in it do no harm.
    /// </summary>
    public static string GetFormattedMessage(string message) => string.Format(null, Format, message);
}
