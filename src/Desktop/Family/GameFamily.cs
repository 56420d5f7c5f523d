using System.Collections.Concurrent;

namespace Desktop;

/// <summary>
/// The running games that share a save folder. One of them is shown. A game that starts or is called takes the place of its
/// window, and the other waits behind it. When the one in front is closed, those behind it end too; if it dies, they come back.
/// If a game is closed while the one that it has called is still to be shown, that one ends too.
/// </summary>
public sealed class GameFamily : IDisposable
{
    // What games say to each other.
    private const string COME = "come";
    private const string COMING = "coming";
    private const string MAKE_ROOM = "make room";
    private const string SHOWN = "shown";
    private const string OVER = "over";

    private const int BETWEEN_TRIES = 20; // milliseconds

    // A game answers between two frames, and only a room that loads makes it wait. To make room it has to save, too.
    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(2);
    private static readonly TimeSpan _patienceWithSaving = TimeSpan.FromSeconds(20);

    private readonly ConcurrentQueue<Action<IShownGame>> _asked = [];
    private readonly Dictionary<string, Talk> _behind = []; // the games that wait behind this one
    private readonly LocalPlatform _device;
    private readonly Func<string, Action, bool> _start;
    // One game of each kind runs, and one at a time comes to the front.
    private readonly IFileLock _only;
    private readonly IFileLock _turn;
    private readonly TalkListener _listener;
    private volatile bool _isAwaited; // another game has started this one to take its place, and it is yet to be shown
    private Talk? _inFront; // the game for which this one made room
    private bool _isLeaving; // this game has started another to take its place, which has yet to ask for it

    private GameFamily(LocalPlatform device, Func<string, Action, bool> start, IFileLock only, bool isCalled)
    {
        _device = device;
        _start = start;
        _only = only;
        _isAwaited = isCalled;
        _turn = LockIn(device.FoldersOf(LocalPlatform.DEFAULT_APP), "turn");
        _listener = new TalkListener(device.Folders, Answer);
    }

    public bool IsAside => _inFront is not null;

    /// <summary>This game is to end, maybe before it was ever shown.</summary>
    public bool IsOver => _device.IsQuitRequested;

    /// <summary>None if this game runs already, which then comes to the front.</summary>
    /// <param name="start">Starts another game, and says whether that worked. Calls back when that one has ended.</param>
    /// <param name="isCalled">Whether this one was started so.</param>
    /// <exception cref="LaunchException">It runs, but does not answer.</exception>
    public static GameFamily? Join(LocalPlatform device, Func<string, Action, bool> start, bool isCalled)
    {
        IFileLock only = LockIn(device.Folders, "game");
        bool comes = false;
        bool isSettled = KeepTrying(() => only.TryLock() || (comes = Call(device.Folders))); // it may be about to end
        if (!isSettled) throw new LaunchException("the game is running already, but does not answer. End it, and start again.");
        return comes ? null : new GameFamily(device, start, only, isCalled);
    }

    /// <summary>Has another game take this one's place, in a moment. Until it does, this one plays on.</summary>
    /// <remarks>One that starts is not called as well: its answer would come late, and the picture stand still until then.</remarks>
    public bool Open(string app) => _isLeaving || Call(_device.FoldersOf(app)) || (_isLeaving = _start(app, StayIfLeaving));

    /// <summary>Has the game that is shown make room, and gives the place of its window; null if there is none.</summary>
    public WindowPlace? TakeTurn()
    {
        KeepTrying(_turn.TryLock);
        foreach (string app in AppList.Installed.Where(app => app != _device.AppIdentifier))
        {
            if (Talk.With(_device.FoldersOf(app)) is not { } talk) continue;
            talk.Say(MAKE_ROOM);
            if (WindowPlace.Parse(talk.Hear(_patienceWithSaving)) is { } place)
            {
                _behind[app] = talk;
                if (_isAwaited) Task.Run(() => EndIfAwaited(talk.Hear() == OVER));
                return place;
            }
            talk.Dispose();
        }
        EndIfAwaited(isOver: true);
        return null;
    }

    /// <summary>This game's window is there, with its picture.</summary>
    public void TellShown()
    {
        _isAwaited = false;
        foreach (Talk game in _behind.Values) game.Say(SHOWN);
        _turn.Unlock();
    }

    /// <summary>Does what the other games have asked for.</summary>
    public void Attend(IShownGame game)
    {
        while (_asked.TryDequeue(out Action<IShownGame>? asked)) asked(game);
    }

    /// <summary>This game was closed and is saved.</summary>
    public void TellOver()
    {
        foreach (Talk game in _behind.Values) game.Say(OVER);
        _inFront?.Say(OVER);
    }

    public void Dispose()
    {
        _listener.Dispose();
        _inFront?.Dispose();
        _only.Dispose();
        _turn.Dispose();
    }

    // The other game has ended. If it was still on its way, whoever has set out for it is back as after any pause, which ends at once.
    private void StayIfLeaving() => _asked.Enqueue(game =>
    {
        if (_isLeaving) game.StepBack();
        _isLeaving = false;
    });

    private static IFileLock LockIn(AppFolders folders, string name) =>
        new LocalFileSystem().OpenLock($"{folders.TemporaryCache}/{name}.lock");

    private static bool Call(AppFolders game)
    {
        using Talk? talk = Talk.With(game);
        Foreground.Share();
        talk?.Say(COME);
        return talk?.Hear(_patience) == COMING;
    }

    private static bool KeepTrying(Func<bool> attempt)
    {
        for (var waited = System.Diagnostics.Stopwatch.StartNew(); waited.Elapsed < _patienceWithSaving;)
        {
            if (attempt()) return true;
            Thread.Sleep(BETWEEN_TRIES);
        }
        return false;
    }

    private void EndIfAwaited(bool isOver)
    {
        if (isOver && _isAwaited) _device.Quit();
    }

    // On the talk's own thread.
    private void Answer(Talk talk)
    {
        switch (talk.Hear())
        {
            case COME:
                _asked.Enqueue(game =>
                {
                    talk.Say(COMING);
                    talk.Dispose();
                    ComeToFront(game);
                });
                break;
            case MAKE_ROOM:
                _asked.Enqueue(game => MakeRoom(game, talk));
                Follow(talk);
                break;
            default:
                talk.Dispose();
                break;
        }
    }

    private void Follow(Talk talk)
    {
        string? last;
        while ((last = talk.Hear()) == SHOWN) WhileInFront(game => game.Hide());
        WhileInFront(game =>
        {
            if (last == OVER) _device.Quit();
            else ComeBack(game, place: null);
        });

        void WhileInFront(Action<IShownGame> action) => _asked.Enqueue(game =>
        {
            if (_inFront == talk) action(game);
        });
    }

    private void MakeRoom(IShownGame game, Talk talk)
    {
        if (IsAside)
        {
            talk.Dispose();
            return;
        }
        _inFront = talk;
        _isLeaving = false;
        talk.Say(game.StepBack().ToString());
    }

    private void ComeToFront(IShownGame game) => ComeBack(game, IsAside ? TakeTurn() : null);

    private void ComeBack(IShownGame game, WindowPlace? place)
    {
        _inFront?.Dispose();
        _inFront = null;
        game.Show(place);
    }
}
