using static Content.Pictures.Ui;

namespace Content;

/// <summary>The signs and buttons over a game on the phone. Each game brings its own pictures for them.</summary>
internal static class PhoneGameScreen
{
    private const float INSET = 66; // of what sits in a corner
    private const float CARD_SCALE = 1.2f;
    private const int POINTS_SIZE = 42;

    private static readonly AnimationClip _popsUp = new AnimationClip("Pops up").Scale("", (0, 0.5f), (0.18f, 1.28f), (0.3f, CARD_SCALE));

    public static PhoneMiniGameUI AddTo(Widget canvas)
    {
        Widget screen = canvas.Part("Screen").Stretched();
        PhoneMiniGameUI signs = screen.Add<PhoneMiniGameUI>();
        signs.timeLeftFormat = PhoneMiniGameUI.TimeLeftFormat.WithProgressBar;
        AddTime(screen, signs);
        Text points = AddPoints(screen, signs);

        Widget start = screen.Part("Start").Stretched();
        AddStart(start, signs);
        Widget end = screen.Part("End").Stretched();
        Widget cheers = end.Part("Cheers");
        cheers.Put(GiftRays).Scaled(1.7f).Turning(secondsPerTurn: 24);
        cheers.AddConfetti();
        signs.cheers = cheers.GameObject;
        signs.scoreTexts = [points, AddEnd(end, signs)];
        signs.startUI = start.GameObject;
        signs.retryUI = end.GameObject;
        end.GameObject.IsActiveSelf = false;

        signs.exitButton = screen.Put(ButtonClose, INSET, INSET).From(0, 1).Pressable(); // in front of all
        screen.GameObject.IsActiveSelf = false;
        return signs;
    }

    private static void AddTime(Widget screen, PhoneMiniGameUI signs)
    {
        Widget time = screen.Part("Time", 0, 50).From(0.5f, 1);
        signs.progressBarBg = time.Put(GameTime).Image;
        signs.progressBarFill = time.Put(GameTimeFill).Image;
        signs.progressBarFill.Type = ImageType.Filled;
        signs.progressBarFill.FillMethod = FillMethod.Horizontal;
        signs.progressBarFill.FillOrigin = FillOrigin.Left;
        signs.timerIcon = time.Put(GameClock, -130).Image;
    }

    private static Text AddPoints(Widget screen, PhoneMiniGameUI signs)
    {
        Widget points = screen.Part("Points", -116, INSET).From(1, 1);
        signs.scoreBg = points.Put(GamePoints).Image;
        return AddNumber(points, Color.White, POINTS_SIZE, 22, 0);
    }

    // The whole card is the button: it is large enough for the smallest hand.
    private static void AddStart(Widget start, PhoneMiniGameUI signs)
    {
        Widget card = start.Put(Pictures.Phone.FruitStart).Named("Play").Scaled(CARD_SCALE);
        card.GameObject.Animate(_popsUp);
        signs.playButton = card.Pressable();
        card.Put(ButtonPlay, 0, 176).Scaled(1.25f);
    }

    private static Text AddEnd(Widget end, PhoneMiniGameUI signs)
    {
        Widget panel = end.Put(Pictures.Phone.FruitEnd).Named("Panel").Touchable().Scaled(CARD_SCALE);
        panel.GameObject.Animate(_popsUp);
        signs.playAgainPanel = panel.Image;
        signs.playAgainButton = panel.Put(ButtonAgain).Named("Play again").Scaled(CARD_SCALE).Pressable();
        Text points = AddNumber(panel, Palette.Plum, 32, 0, 0);
        signs.highscoreText = AddNumber(panel, Palette.Plum, 28, 0, 0);
        signs.playAgainScoreRectTransform = points.RectTransform;
        signs.highscoreRectRectTransform = signs.highscoreText.RectTransform;
        return points;
    }

    private static Text AddNumber(Widget parent, Color color, int size, float x, float y)
    {
        Text number = parent.Part("Number", x, y).Sized(110, 56).Write(size, color);
        number.Value = "0";
        return number;
    }
}
