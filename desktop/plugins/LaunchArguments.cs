namespace Desktop;

/// <summary>Arguments of the forms "--name=value" and "--name value".</summary>
sealed class LaunchArguments(string[] arguments)
{
    /// <summary>Null when the argument was not given, empty when it has no value.</summary>
    public string? this[string name]
    {
        get
        {
            for (var i = 0; i < arguments.Length; i++)
            {
                if (arguments[i].StartsWith($"--{name}=", StringComparison.Ordinal)) return arguments[i][(name.Length + 3)..];
                if (arguments[i] != $"--{name}") continue;
                return i + 1 < arguments.Length && !arguments[i + 1].StartsWith("--", StringComparison.Ordinal) ? arguments[i + 1] : "";
            }

            return null;
        }
    }
}
