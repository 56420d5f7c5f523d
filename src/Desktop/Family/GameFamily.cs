using System.Collections.Concurrent;
using System.Diagnostics;

namespace Desktop;

/// <summary>
/// Sees to it that only one of the family's running games is on the screen. Each game runs in a process of its own, which has one
/// <see cref="GameFamily"/>. They send each other messages, if their games use the same save folder.
/// </summary>
/// <remarks>
/// A game that is started, or called to the front, replaces the game on the screen: its window appears at the same place, and the replaced
/// game waits, paused and hidden. If the player closes the game on the screen, the waiting ones end too. If it crashes, they come back. If
/// the player closes a game while the one that it has started is not yet on the screen, that one ends as well.
/// </remarks>
public sealed class GameFamily : IDisposable
{
    // The messages. This is how game B replaces game A, which is on the screen:
    //
    //   1. B connects to A, and sends MAKE_ROOM.
    //   2. A pauses, saves and answers with its WindowBounds. (A game that isn't on the screen closes the connection instead.)
    //   3. B moves its window there, draws its first frame and sends SHOWN. A hides its window.
    //   4. The player closes B, which sends CLOSED, and A ends too. If the connection ends without this message, B has crashed, and A comes
    //      back.
    //
    // If the player closes A between steps 2 and 3, A sends CLOSED. B then ends too, if another game has started it.
    //
    // To call a running game to the front, another process connects to it and sends COME. The game answers COMING. If it isn't on the
    // screen, it then replaces the one that is, as above.
    private const string COME = "come";
    private const string COMING = "coming";
    private const string MAKE_ROOM = "make room";
    private const string SHOWN = "shown";
    private const string CLOSED = "over";

    private const int RETRY_MILLISECONDS = 20;

    // A game answers between two frames, so only a room that loads delays it. Before it makes room or ends, it also has to save.
    private static readonly TimeSpan _answerTimeout = TimeSpan.FromSeconds(2);
    private static readonly TimeSpan _savingTimeout = TimeSpan.FromSeconds(20);

    private readonly LocalPlatform _platform;
    private readonly GameStarter _startGame;
    private readonly IFileLock _runLock; // held as long as this game runs, so that it runs only once
    private readonly IFileLock _replacingLock; // held while a game replaces another, so that only one does at a time
    private readonly ConnectionListener _listener;

    // Messages arrive on other threads. What they ask for waits here until the game's own thread does it between two frames. So only that
    // thread uses the fields below, except for _isAwaited.
    private readonly ConcurrentQueue<Action<ISwitchableGame>> _requests = [];

    // The games that this one has replaced, by their identifiers. The connections end with this process, as an earlier end would count as a
    // crash. A game that has come back since has closed its own end, and what is sent to it is lost.
    private readonly Dictionary<string, GameConnection> _replacedGames = [];

    // The state of this game. At most one of these three is set, and none while this game is simply on the screen.
    private volatile bool _isAwaited; // another game has started this one, and this one hasn't been on the screen yet
    private bool _isOpeningOther; // this game is on the screen, but has started another one, which will soon replace it
    private GameConnection? _replacement; // this game is hidden, because the game at the other end has replaced it

    private GameFamily(LocalPlatform platform, GameStarter startGame, IFileLock runLock, bool isCalled)
    {
        _platform = platform;
        _startGame = startGame;
        _runLock = runLock;
        _isAwaited = isCalled;
        _replacingLock = OpenLock(platform.FoldersOf(LocalPlatform.DEFAULT_APP), "turn");
        _listener = new ConnectionListener(platform.Folders, AnswerConnection);
    }

    /// <summary>Starts another game of the family in a process of its own.</summary>
    /// <param name="app">The identifier of that game.</param>
    /// <param name="whenEnded">Is called when that game has ended.</param>
    /// <returns>Whether the game has started.</returns>
    public delegate bool GameStarter(string app, Action whenEnded);

    /// <summary>Whether another game is on the screen in place of this one.</summary>
    public bool IsReplaced => _replacement is not null;

    /// <summary>Whether this game is to end, which may happen before it was ever shown.</summary>
    public bool IsQuitting => _platform.IsQuitRequested;

    /// <summary>Makes this process a member of the family, unless the same game runs already.</summary>
    /// <param name="isCalled">Whether another game has started this one.</param>
    /// <returns>Null if the same game runs already. It then comes to the front, and this process has nothing to do.</returns>
    /// <exception cref="LaunchException">The same game runs already, but does not answer.</exception>
    public static GameFamily? Join(LocalPlatform platform, GameStarter startGame, bool isCalled)
    {
        IFileLock runLock = OpenLock(platform.Folders, "game");
        bool isFirst = false;
        bool comesToFront = false;

        // A running game that doesn't answer may be about to end, and then its lock comes free.
        KeepTrying(() =>
        {
            isFirst = runLock.TryLock();
            if (!isFirst) comesToFront = CallToFront(platform.Folders);
            return isFirst || comesToFront;
        });

        if (comesToFront) return null;
        return isFirst
            ? new GameFamily(platform, startGame, runLock, isCalled)
            : throw new LaunchException("the game is running already, but does not answer. End it, and start again.");
    }

    /// <summary>Calls or starts another game, which will replace this one in a moment. Until then, this one plays on.</summary>
    /// <returns>Whether the other game is coming.</returns>
    public bool Open(string app)
    {
        // A game that is starting can't answer yet. Calling it would stop this game's picture until the timeout.
        if (_isOpeningOther) return true;
        if (CallToFront(_platform.FoldersOf(app))) return true;

        _isOpeningOther = _startGame(app, OnStartedGameEnded);
        return _isOpeningOther;
    }

    /// <summary>Asks the game on the screen to make room for this one.</summary>
    /// <returns>Where that game's window is; null if no other game is on the screen.</returns>
    public WindowBounds? ReplaceShownGame()
    {
        KeepTrying(_replacingLock.TryLock); // until AnnounceShown; if the time is up, this game goes on without the lock
        foreach (string app in AppList.Installed)
        {
            if (app == _platform.AppIdentifier) continue;
            if (GameConnection.TryConnect(_platform.FoldersOf(app)) is not { } connection) continue;

            connection.Send(MAKE_ROOM);
            if (WindowBounds.Parse(connection.Receive(_savingTimeout)) is { } bounds)
            {
                _replacedGames[app] = connection;
                if (_isAwaited) Task.Run(() => QuitIfClosedBeforeShown(connection)); // on another thread, as it waits for a message
                return bounds;
            }

            connection.Dispose(); // that game is not the one on the screen
        }

        QuitIfAwaited(); // the game that has started this one was closed meanwhile
        return null;
    }

    /// <summary>Tells the replaced games that this game's window is on the screen.</summary>
    public void AnnounceShown()
    {
        _isAwaited = false;
        foreach (GameConnection game in _replacedGames.Values) game.Send(SHOWN);
        _replacingLock.Unlock(); // does nothing if this game doesn't hold the lock
    }

    /// <summary>Does what the other games have asked for since the last call. Call it between two frames.</summary>
    public void HandleRequests(ISwitchableGame game)
    {
        while (_requests.TryDequeue(out Action<ISwitchableGame>? request)) request(game);
    }

    /// <summary>Tells the other games that the player has closed this one, so that they end too. Call it after saving.</summary>
    public void AnnounceClosed()
    {
        foreach (GameConnection game in _replacedGames.Values) game.Send(CLOSED);
        _replacement?.Send(CLOSED);
    }

    public void Dispose()
    {
        _listener.Dispose();
        _replacement?.Dispose();
        _runLock.Dispose();
        _replacingLock.Dispose();
    }

    private static IFileLock OpenLock(AppFolders folders, string name) =>
        new LocalFileSystem().OpenLock($"{folders.TemporaryCache}/{name}.lock");

    /// <summary>Asks a game to come to the front, and returns whether it does.</summary>
    private static bool CallToFront(AppFolders game)
    {
        using GameConnection? connection = GameConnection.TryConnect(game);
        FocusPermission.GiveToAllPrograms(); // also if that game doesn't run yet, because it is then started next
        connection?.Send(COME);
        return connection?.Receive(_answerTimeout) == COMING;
    }

    /// <summary>
    /// Repeats an attempt until it succeeds, or until another game has had enough time to save. Returns whether it has succeeded.
    /// </summary>
    private static bool KeepTrying(Func<bool> attempt)
    {
        var watch = Stopwatch.StartNew();
        while (watch.Elapsed < _savingTimeout)
        {
            if (attempt()) return true;
            Thread.Sleep(RETRY_MILLISECONDS);
        }
        return false;
    }

    // If the started game has ended without replacing this one, the people who were to travel there have to come back. They do so in a
    // pause of this game, which ends by itself before the next frame.
    private void OnStartedGameEnded() => _requests.Enqueue(game =>
    {
        if (_isOpeningOther) game.PauseForOtherGame();
        _isOpeningOther = false;
    });

    private void QuitIfClosedBeforeShown(GameConnection replacedGame)
    {
        if (replacedGame.Receive() == CLOSED) QuitIfAwaited();
    }

    private void QuitIfAwaited()
    {
        if (_isAwaited) _platform.Quit();
    }

    // Reads the first message of a game that has connected to this one. Runs on a thread of its own for each connection.
    private void AnswerConnection(GameConnection connection)
    {
        switch (connection.Receive())
        {
            case COME:
                _requests.Enqueue(game =>
                {
                    connection.Send(COMING);
                    connection.Dispose();
                    WindowBounds? newBounds = IsReplaced ? ReplaceShownGame() : null; // a game on the screen stays where it is
                    ComeBack(game, newBounds);
                });
                break;
            case MAKE_ROOM:
                _requests.Enqueue(game => MakeRoom(game, connection));
                FollowReplacement(connection); // on this thread, until the other game ends or this one comes back
                break;
            default:
                connection.Dispose();
                break;
        }
    }

    private void MakeRoom(ISwitchableGame game, GameConnection connection)
    {
        if (IsReplaced)
        {
            connection.Dispose(); // this game is not on the screen
            return;
        }

        _replacement = connection;
        _isOpeningOther = false;
        connection.Send(game.PauseForOtherGame().ToString());
    }

    /// <summary>Listens to the game that replaces this one, until the connection ends.</summary>
    private void FollowReplacement(GameConnection replacement)
    {
        string? message = replacement.Receive();
        while (message == SHOWN)
        {
            EnqueueWhileReplacedBy(replacement, game => game.Hide());
            message = replacement.Receive();
        }

        if (message == CLOSED) EnqueueWhileReplacedBy(replacement, _ => _platform.Quit());
        else EnqueueWhileReplacedBy(replacement, game => ComeBack(game, bounds: null)); // it has crashed
    }

    // Once this game has come back, or if it has refused to make room, the connection ends too, and that must have no effect.
    private void EnqueueWhileReplacedBy(GameConnection replacement, Action<ISwitchableGame> request) => _requests.Enqueue(game =>
    {
        if (_replacement == replacement) request(game);
    });

    /// <summary>Brings this game to the front, whether it was replaced or not.</summary>
    private void ComeBack(ISwitchableGame game, WindowBounds? bounds)
    {
        _replacement?.Dispose();
        _replacement = null;
        game.Show(bounds);
    }
}
