using Content;

namespace Desktop.Tests;

/// <summary>Tests what a game does while another game of the family, which it has started, has not opened yet.</summary>
public sealed class GameFamilyTests : IDisposable
{
    private readonly TemporaryFolder _saves = new();
    private readonly GameFamily _family;
    private readonly Game _game = new();
    private readonly List<Action> _started = []; // for each game that was started: tells the family that it has ended

    public GameFamilyTests()
    {
        var device = new LocalPlatform(new AppFolders(_saves.Path));
        device.Folders.Create(device.Files);
        _family = GameFamily.Join(device, Start, isCalled: false)!;
    }

    public void Dispose()
    {
        _family.Dispose();
        _saves.Dispose();
    }

    [Fact]
    public void However_often_a_child_taps_the_door_the_other_game_starts_once()
    {
        Assert.True(_family.Open(App.SEA) && _family.Open(App.SEA));
        Assert.Single(_started);
    }

    [Fact]
    public void If_it_ends_on_its_way_the_game_plays_on_as_after_a_pause_and_can_start_it_again()
    {
        _family.Open(App.SEA);
        _started[0](); // the other game ends
        _family.HandleRequests(_game);
        Assert.Equal((1, false), (_game.Pauses, _family.IsReplaced));

        _family.Open(App.SEA);
        Assert.Equal(2, _started.Count);
    }

    private bool Start(string app, Action whenEnded)
    {
        _started.Add(whenEnded);
        return true;
    }

    /// <summary>The game that is on the screen. It counts how often it is paused.</summary>
    private sealed class Game : ISwitchableGame
    {
        public int Pauses { get; private set; }

        public WindowBounds PauseForOtherGame()
        {
            Pauses++;
            return default;
        }

        public void Hide() { }

        public void Show(WindowBounds? place) { }
    }
}
