using Content;
using Framework.Extensions;

namespace Play;

/// <summary>A test of a game on the phone, which was called in the street.</summary>
public abstract class PhoneGameTest<T> : PlaceTest where T : PhoneMiniGameBase
{
    private const float OPENS_IN = 2.2f; // seconds

    private readonly PhoneTask _task;

    protected PhoneGameTest(PhoneTask task) : base(Street.Definition)
    {
        _task = task;
        OpenGame();
    }

    protected static PhoneSystemManager Phone => ManagerRunner.Find<PhoneSystemManager>()!;

    protected static PhoneMiniGameUI GameUI => Find<PhoneMiniGameUI>();

    protected T PhoneGame { get; private set; } = null!;

    protected int SavedHighScore => Saves.GetMiniGameHighScore(_task.Id);

    /// <summary>Calls it, and waits until it fills the screen.</summary>
    protected void OpenGame()
    {
        Phone.StartTask(_task.Id, "");
        WaitSeconds(OPENS_IN);
        PhoneGame = Find<T>();
    }

    protected void StartRound()
    {
        WaitSeconds(0.5f); // the card with the button springs up
        Tap(GameUI.startUI!.IsActiveInHierarchy ? GameUI.playButton! : GameUI.playAgainButton!);
        Assert.True(PhoneGame.gameIsRunning);
    }

    protected void Tap(Button button) => TapOnScreen(button.Transform.PositionXY); // its canvas counts in pixels

    /// <summary>Where the game's own camera shows a point of the playfield, whose origin is the middle of the screen.</summary>
    protected Vector2 ToScreen(Vector2 point) =>
        Find<PhoneMiniGameAnimation>().miniGameCamera.WorldToScreen(PhoneGame.minigameGameObject!.Transform.ToWorld(point).WithZ(0)).XY();
}
