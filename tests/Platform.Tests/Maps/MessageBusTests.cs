/*
 * Checks that a MessageBus keeps its order and reaches the right callbacks when one of them
 * unsubscribes, sends again or throws during a send. Subscribe wraps each callback so that its
 * name is recorded before it acts, and the tests compare the recorded sequence.
 */
using Halvark.Corvel.Parlo.Core.Messages;

namespace Halvark.Tests;

public class MessageBusTests
{
    readonly MessageBus bus = new();
    readonly List<string> calls = [];
    readonly Dictionary<string, Action<Ping>> subscribers = [];

    [Theory]
    [InlineData("B", "B", "A B C")]
    [InlineData("B", "A", "A B C")]
    [InlineData("A", "C", "A B")]
    [InlineData("B", "nobody", "A B C")]
    public void Who_leaves_during_a_send_makes_nobody_else_miss_it_or_get_it_twice(string during, string leaves, string expected)
    {
        subscribers["nobody"] = _ => { };
        foreach (var name in new[] { "A", "B", "C" })
            Subscribe(name, _ => { if (name == during) bus.Unsubscribe(subscribers[leaves]); });

        bus.Send(new Ping(1));

        Assert.Equal(expected, string.Join(' ', calls));
    }

    [Fact]
    public void A_message_sent_while_its_own_type_is_handled_reaches_all_and_so_does_the_first()
    {
        // Only the first message triggers another, or A would send forever. The inner send runs to
        // its end, A then B with 2, before the outer one goes on to B with 1.
        Subscribe("A", ping => { if (ping.Number == 1) bus.Send(new Ping(2)); });
        Subscribe("B", ping => calls.Add($"{ping.Number}"));

        bus.Send(new Ping(1));

        Assert.Equal("A A B 2 B 1", string.Join(' ', calls));
    }

    [Fact]
    public void After_a_failed_callback_the_next_send_starts_from_the_first()
    {
        Subscribe("A", _ => { });
        Subscribe("B", ping => { if (ping.Number == 1) throw new InvalidOperationException(); });

        Assert.Throws<InvalidOperationException>(() => bus.Send(new Ping(1)));
        bus.Send(new Ping(2));

        Assert.Equal("A B A B", string.Join(' ', calls));
    }

    void Subscribe(string name, Action<Ping> then)
    {
        subscribers[name] = ping => { calls.Add(name); then(ping); };
        bus.Subscribe(subscribers[name]);
    }

    readonly record struct Ping(int Number) : IMessage;
}
