/*
 * Checks how a container gives products through factories and pools. The nested classes form the
 * graphs to resolve: Board keeps its factory to make the next board, while Player needs games
 * whose maker needs a Player. xUnit builds the class anew for each test, so project starts empty,
 * but the static GameFactory.Made outlives a test and is reset before it is counted.
 */
namespace Engine.Tests.Composition;

public class FactoryTests
{
    readonly Container project = new("project");

    sealed class Rules(string? name) { public string? Name => name; }

    sealed class Board(int size, Rules? rules, Board.Factory factory)
    {
        public int Size => size;
        public Rules? Rules => rules;
        public Board Next() => factory.Create(size + 1, rules);
        public sealed class Factory : Factory<int, Rules?, Board>;
    }

    sealed class Game(Board board)
    {
        public Board Board => board;
        public sealed class Factory : Factory<int, Game>;
    }

    sealed class GameFactory : IFactory<int, Game>
    {
        public static int Made { get; set; }
        readonly Board.Factory boards;
        public GameFactory(Board.Factory boards, Player player)
        {
            Assert.NotNull(player);
            this.boards = boards;
            Made++;
        }
        public Game Create(int size) => new(boards.Create(size, new("own")));
    }

    sealed class Player(Game.Factory games) { public Game Play() => games.Create(3); }

    [Fact]
    public void A_product_takes_arguments_before_services_even_when_they_are_null()
    {
        project.Instance(new Rules("bound"));
        project.Single<Board.Factory>();
        // The sizes go from 1 to 2. The explicit null has to win over the bound Rules in both
        // calls, or Rules would not be null here.
        var board = project.Get<Board.Factory>().Create(1, null).Next();
        Assert.Equal((2, null), (board.Size, board.Rules));
    }

    [Fact]
    public void A_maker_is_made_at_the_first_product_so_that_it_may_need_who_uses_it()
    {
        GameFactory.Made = 0;
        project.Single<Player>();
        project.Single<Game.Factory>().MadeBy<GameFactory>();
        project.Single<Board.Factory>();
        // This resolves only because Game.Factory does not yet make its maker, which would need
        // this very Player.
        var player = project.Get<Player>();
        Assert.Equal(0, GameFactory.Made);
        Assert.Equal("own", player.Play().Board.Rules?.Name);
        Assert.NotSame(player.Play(), player.Play());
        // Three games were played, yet one maker served them all.
        Assert.Equal(1, GameFactory.Made);
        // GameFactory makes a Game from an int, not a Board from an int and Rules, so the binding
        // itself is refused.
        Assert.Throws<CompositionException>(() => project.Single<Board.Factory>().MadeBy<GameFactory>());
    }

    sealed class NumberPool(char letter, Func<object> create) : MemoryPool<int, object>(create)
    {
        public List<string> Log { get; } = [];
        protected override void OnSpawned(int argument, object item) => Log.Add($"{letter}{argument}");
        protected override void OnDropped(object item) => Log.Add("dropped");
    }

    [Fact]
    public void A_pool_makes_a_new_object_only_when_none_is_free()
    {
        var made = 0;
        project.Single<NumberPool>().With('t', () => $"number {++made}");
        var pool = project.Get<NumberPool>();
        var first = pool.Spawn(1);
        pool.Spawn(2);
        pool.Despawn(first);
        Assert.Throws<InvalidOperationException>(() => pool.Despawn(first));
        Assert.Same(first, pool.Spawn(3));
        Assert.Equal(2, made);
        pool.Despawn(first);
        pool.Clear();
        // Only the first object was free when Clear came; the one spawned with 2 is still out and
        // is not dropped.
        Assert.Equal(["t1", "t2", "t3", "dropped"], pool.Log);
    }
}
