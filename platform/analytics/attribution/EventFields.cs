namespace Halvark;

/// <summary>Events in the forms that the partner services take.</summary>
static class EventFields
{
    /// <summary>The fields of an event without its payload.</summary>
    public static Dictionary<string, string> ToFields(this Event e)
    {
        var fields = new Dictionary<string, string>();
        Add("game_type", e.GameType);
        Add("screen_name", e.ScreenName);
        Add("argument_type", e.ArgumentType);
        Add("argument_value", e.ArgumentValue);
        Add("subgame", e.Subgame);
        return fields;

        void Add(string key, string? value)
        {
            if (value != null) fields[key] = value;
        }
    }
}
