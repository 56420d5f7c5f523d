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
        Open();
    }

    protected static PhoneSystemManager Phone => ManagerRunner.Find<PhoneSystemManager>()!;

    protected static PhoneMiniGameUI Signs => Find<PhoneMiniGameUI>();

    protected T Played { get; private set; } = null!;

    protected int KeptBest => Saves.GetMiniGameHighScore(_task.Id);

    /// <summary>Calls it, and waits until it fills the screen.</summary>
    protected void Open()
    {
        Phone.StartTask(_task.Id, "");
        WaitSeconds(OPENS_IN);
        Played = Find<T>();
    }

    protected void Play()
    {
        WaitSeconds(0.5f); // the card with the button springs up
        Tap(Signs.startUI!.IsActiveInHierarchy ? Signs.playButton! : Signs.playAgainButton!);
        Assert.True(Played.gameIsRunning);
    }

    protected void Tap(Button button) => TapOnScreen(button.Transform.PositionXY); // its canvas counts in pixels

    /// <summary>Where the game's own camera shows a point of the playfield, whose origin is the middle of the screen.</summary>
    protected Vector2 OnScreen(Vector2 point) =>
        Find<PhoneMiniGameAnimation>().miniGameCamera.WorldToScreen(Played.minigameGameObject!.Transform.ToWorld(point).WithZ(0)).XY();
}
