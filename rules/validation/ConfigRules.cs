/*
 * Reads the rules of a configuration class by reflection, keeps them by type and applies them to
 * its instances. Apply checks the members in order of rank, then invokes the marked methods, which
 * thus see members already repaired.
 */
using System.Reflection;

namespace Tiles;

/// <summary>The rules of one configuration class, read once from the markers on its members.</summary>
sealed class ConfigRules
{
    static readonly Dictionary<Type, ConfigRules> Known = [];

    readonly string name;
    readonly (PropertyInfo Member, MemberRuleAttribute Rule)[] members;
    readonly MethodInfo[] methods;

    ConfigRules(Type type)
    {
        name = type.Name;
        // A property with several rules appears once for each. The sort is stable, so equal ranks
        // keep the order in which reflection lists them.
        members = [.. type.GetProperties()
            .SelectMany(member => member.GetCustomAttributes<MemberRuleAttribute>(inherit: false).Select(rule => (member, rule)))
            .OrderBy(pair => pair.rule.Rank)];
        methods = [.. type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Where(method => method.IsDefined(typeof(ValidationMethodAttribute)))];
    }

    public static ConfigRules Of(Type type)
    {
        // Tests validate side by side.
        lock (Known)
        {
            if (!Known.TryGetValue(type, out var rules)) Known[type] = rules = new(type);
            return rules;
        }
    }

    public void Apply(object config, Action<string> report)
    {
        foreach (var (member, rule) in members)
        {
            // The value is read anew for each rule, so a later rule judges what an earlier one put
            // in.
            if (rule.Accepts(member.GetValue(config))) continue;
            report(rule.Message($"{name}.{member.Name}"));
            member.SetValue(config, rule.Replacement(member));
        }

        foreach (var method in methods) method.Invoke(config, [report]);
    }
}
