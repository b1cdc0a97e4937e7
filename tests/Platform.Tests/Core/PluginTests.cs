/*
 * Checks calls from C# into plugins, which are tables of named functions, and messages from
 * plugins back to listeners. Results are matched strictly by type, and a missing plugin or method
 * gives a default instead of an exception.
 */
using Engine;

namespace Halvark.Tests;

public class PluginTests
{
    [Fact]
    public void An_answer_of_another_type_is_an_error_and_none_is_the_default()
    {
        using var host = new TestHost();
        Plugins.Registered["Clock"] = new() { ["time"] = _ => 5, ["slow"] = _ => Task.FromResult(5), ["nothing"] = _ => null };

        Assert.Equal(5, Plugins.Call<int>("Clock", "time"));
        Assert.Equal(5, host.Complete(Plugins.Ask<int>("Clock", "slow")));
        // A boxed int cannot be unboxed as a long, so the number has to be registered in the type
        // the caller asks for. Ask likewise insists on a task.
        Assert.Throws<InvalidCastException>(() => Plugins.Call<long>("Clock", "time"));
        Assert.Throws<InvalidCastException>(() => host.Complete(Plugins.Ask<int>("Clock", "time")));
        Assert.Equal(0, Plugins.Call<long>("Clock", "nothing"));
        // Called twice but logged once. A method that returns null, as above, is not reported at
        // all.
        for (var i = 0; i < 2; i++) Assert.Equal(0, Plugins.Call<long>("Clock", "missing"));
        Assert.Equal(["This system has no Clock.missing."], host.Log.Select(line => line.Text));
    }

    [Fact]
    public void Objects_of_a_plugin_have_methods_and_hearers()
    {
        using var host = new TestHost();
        var hearers = new List<Action<int>>();
        // The function under Plugin.New acts as the constructor: its arguments stay available to
        // the methods of the object it returns.
        Plugins.Registered["Thermometer"] = new()
        {
            [Plugin.New] = a => new Plugin
            {
                ["place"] = _ => a[0],
                ["hear"] = b => { hearers.Add((Action<int>)b[0]!); return null; },
            },
        };

        var thermometer = Plugins.Create("Thermometer", "roof")!;
        var degrees = 0;
        // The lambda's own type is Action<int>, which the cast inside "hear" relies on.
        thermometer.Call("hear", (int now) => { degrees = now; });
        hearers.ForEach(hear => hear(21));

        Assert.Equal(("roof", 21), (thermometer.Call<string>("place"), degrees));
        Assert.Null(Plugins.Create("Barometer"));
    }

    [Fact]
    public void Messages_of_plugins_are_heard_on_the_main_thread()
    {
        using var host = new TestHost();
        var plugins = Plugins.Registered;
        var heard = "";
        Plugins.Listen("Receiver", "OnToken", token => heard = $"{token} on {Environment.CurrentManagedThreadId}");

        var other = new Thread(() => plugins.Send("Receiver", "OnToken", "t1"));
        other.Start();
        // Waiting for the thread rules out a race: the message has been sent, and is still unheard
        // because no frame has run.
        other.Join();
        Assert.Equal("", heard);

        host.Advance(0.1);
        Assert.Equal($"t1 on {Environment.CurrentManagedThreadId}", heard);
    }
}
