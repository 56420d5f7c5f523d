using Content;
using Framework.Extensions;

namespace Play;

/// <summary>
/// A test of one of the little games on the toy phone. It begins in the street, with the game open and waiting for a press on its play
/// button.
/// </summary>
/// <typeparam name="T">The component that runs the little game.</typeparam>
public abstract class PhoneGameTest<T> : PlaceTest where T : PhoneMiniGameBase
{
    private const float OPENING_SECONDS = 2.2f;

    private readonly PhoneTask _task;

    protected PhoneGameTest(PhoneTask task) : base(Street.Definition)
    {
        _task = task;
        OpenGame();
    }

    protected static PhoneSystemManager Phone => ManagerRunner.Find<PhoneSystemManager>()!;

    /// <summary>What lies over the little game: its buttons, its clock and its scores.</summary>
    protected static PhoneMiniGameUI GameUI => Find<PhoneMiniGameUI>();

    /// <summary>The little game that is tested.</summary>
    protected T PhoneGame { get; private set; } = null!;

    protected int SavedHighScore => Saves.GetMiniGameHighScore(_task.Id);

    /// <summary>Opens the little game from the phone, and waits until it fills the screen.</summary>
    protected void OpenGame()
    {
        Phone.StartTask(_task.Id, "");
        WaitSeconds(OPENING_SECONDS);
        PhoneGame = Find<T>();
    }

    /// <summary>Presses the play button, or the one that plays again.</summary>
    protected void StartRound()
    {
        WaitSeconds(0.5f); // until the card with the button has moved into view
        Tap(GameUI.startUI!.IsActiveInHierarchy ? GameUI.playButton! : GameUI.playAgainButton!);
        Assert.True(PhoneGame.gameIsRunning);
    }

    protected void Tap(Button button) => TapOnScreen(button.Transform.PositionXY); // positions on its canvas are pixels of the screen

    /// <summary>
    /// Returns the pixel at which the little game's camera shows a point of the playfield. (0, 0) is the middle of the screen.
    /// </summary>
    protected Vector2 ToScreen(Vector2 point) =>
        Find<PhoneMiniGameAnimation>().miniGameCamera.WorldToScreen(PhoneGame.minigameGameObject!.Transform.ToWorld(point).WithZ(0)).XY();
}
