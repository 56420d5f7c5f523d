using static Content.Pictures.Ui;

namespace Content;

/// <summary>
/// Adds the signs and buttons that all games on the toy phone share: the time that is left, the points, a card that starts the game, and a
/// panel with the results.
/// </summary>
/// <remarks>
/// When a game starts, it replaces the pictures by its own (<see cref="PhoneGameLook"/>). Until then, those of the fruit game stand in.
/// </remarks>
internal static class PhoneGameScreen
{
    private const float INSET = 66; // pixels from the edges of the screen to the middle of what is in its corners
    private const float CARD_SCALE = 1.2f; // of the start card and the result panel

    // Lets a card swell beyond its size for a moment.
    private static readonly AnimationClip _popUp =
        new AnimationClip("Pops up").Scale(AnimationClip.ITSELF, (0, 0.5f), (0.18f, 1.28f), (0.3f, CARD_SCALE));

    public static PhoneMiniGameUI AddTo(Widget canvas)
    {
        Widget screen = canvas.AddPart("Screen").Stretched();
        PhoneMiniGameUI ui = screen.Add<PhoneMiniGameUI>();
        AddTimeBar(screen, ui);
        AddPoints(screen, ui);
        AddStartView(screen, ui);
        AddResultView(screen, ui);
        ui.exitButton = screen.Put(ButtonClose, INSET, INSET).AnchoredAt(0, 1).AsButton(); // comes last, to be in front of the two views
        screen.GameObject.IsActiveSelf = false;
        return ui;
    }

    /// <summary>Adds the bar that gets shorter as the time runs out.</summary>
    private static void AddTimeBar(Widget screen, PhoneMiniGameUI ui)
    {
        ui.timeLeftFormat = PhoneMiniGameUI.TimeLeftFormat.WithProgressBar;
        Widget time = screen.AddPart("Time", 0, 50).AnchoredAt(0.5f, 1);
        ui.progressBarBg = time.Put(GameTime).Image;
        ui.progressBarFill = time.Put(GameTimeFill).Image;
        ui.progressBarFill.Type = ImageType.Filled;
        ui.progressBarFill.FillMethod = FillMethod.Horizontal;
        ui.progressBarFill.FillOrigin = FillOrigin.Left;
        ui.timerIcon = time.Put(GameClock, -130).Image;
    }

    /// <summary>Adds the sign in the corner that shows the points during a round.</summary>
    private static void AddPoints(Widget screen, PhoneMiniGameUI ui)
    {
        Widget sign = screen.AddPart("Points", -116, INSET).AnchoredAt(1, 1);
        ui.scoreBg = sign.Put(GamePoints).Image;
        Text points = AddNumber(sign, Color.White, fontSize: 42, x: 22); // beside the star on the sign
        ui.scoreTexts = [points];
    }

    /// <summary>
    /// Adds what is shown before the first round: a card with a play button. The whole card is the button, so that the smallest hand can
    /// hit it.
    /// </summary>
    private static void AddStartView(Widget screen, PhoneMiniGameUI ui)
    {
        Widget view = screen.AddPart("Start").Stretched();
        ui.startUI = view.GameObject;

        Widget card = view.Put(Pictures.Phone.FruitStart).Named("Play").Scaled(CARD_SCALE);
        card.GameObject.Animate(_popUp);
        ui.playButton = card.AsButton();
        card.Put(ButtonPlay, 0, 176).Scaled(1.25f);
    }

    /// <summary>
    /// Adds what is shown after each round: a panel with the points and the best result so far, and a button to play again.
    /// </summary>
    private static void AddResultView(Widget screen, PhoneMiniGameUI ui)
    {
        Widget view = screen.AddPart("End").Stretched();
        ui.retryUI = view.GameObject;
        ui.cheers = AddCheers(view).GameObject;

        Widget panel = view.Put(Pictures.Phone.FruitEnd).Named("Panel").Touchable().Scaled(CARD_SCALE);
        panel.GameObject.Animate(_popUp);
        ui.playAgainPanel = panel.Image;
        ui.playAgainButton = panel.Put(ButtonAgain).Named("Play again").Scaled(1.2f).AsButton();

        // Each game says where on its panel the two numbers are.
        Text points = AddNumber(panel, Palette.Plum, fontSize: 32);
        ui.highscoreText = AddNumber(panel, Palette.Plum, fontSize: 28);
        ui.scoreTexts = [.. ui.scoreTexts, points];
        ui.playAgainScoreRectTransform = points.RectTransform;
        ui.highscoreRectRectTransform = ui.highscoreText.RectTransform;
        view.GameObject.IsActiveSelf = false;
    }

    /// <summary>Adds the turning rays and the confetti behind the panel, for a new best result.</summary>
    private static Widget AddCheers(Widget view)
    {
        Widget cheers = view.AddPart("Cheers");
        cheers.Put(GiftRays).Scaled(1.7f).Turning(secondsPerTurn: 24);
        cheers.AddConfetti();
        return cheers;
    }

    private static Text AddNumber(Widget parent, Color color, int fontSize, float x = 0)
    {
        Text number = parent.AddPart("Number", x).Sized(110, 56).AsText(fontSize, color);
        number.Value = "0";
        return number;
    }
}
