using System.Globalization;

namespace Framework.Extensions;

/// <summary>
/// The buttons and signs that all games on the toy phone share: play, play again and leave, the time that is left, the points, and the best
/// result so far. Each game brings its own pictures for them.
/// </summary>
/// <remarks>
/// Before the first round, the child sees the start view with the play button (<see cref="ResetToFirstStart"/>). During a round, both views
/// are hidden (<see cref="CleanScreenForGamePlay"/>). After each round, the child sees the retry view with the results
/// (<see cref="ShowRetrySreen"/>).
/// </remarks>
[Saved]
public class PhoneMiniGameUI : Behaviour
{
    public Image? progressBarBg;
    public Image? progressBarFill;
    public Image? timerIcon;
    public Image? scoreBg;
    public Image? scoreIcon;
    public Button? playButton;
    public Image? playAgainPanel; // the background of the retry view
    public Button? playAgainButton;
    public Button? exitButton; // leaves the game
    public RectTransform? playAgainScoreRectTransform; // the points of the round, in the retry view
    public RectTransform? highscoreRectRectTransform; // the best result, in the retry view
    public RectTransform? playAgainPanelImageRectTransform;
    public Text[] scoreTexts = []; // all of them show the points of the round
    public Text? highscoreText;
    public TimeLeftFormat timeLeftFormat;
    public Text? timeLeftText;
    public GameObject? startUI; // the start view
    public GameObject? retryUI; // the retry view

    /// <summary>The part of the retry view that is shown only after a round with a new best result.</summary>
    [NotSaved] public GameObject? cheers;

    private PhoneMiniGameBase? _game;
    private RectTransform? _playAgainButtonRectTransform;
    private int _shownSeconds;

    /// <summary>How the time that is left is shown: as a number of seconds, as a bar that gets shorter, or as both.</summary>
    public enum TimeLeftFormat { WithInt = 0, WithProgressBar = 1, Both = 2 }

    private float RoundSeconds => _game.OrNone()?.gamePlayDuration ?? 0;

    protected override void WhenDestroyed()
    {
        foreach (Button? button in new Button?[] { playButton, playAgainButton, exitButton }) button?.Clicked.RemoveAllListeners();
    }

    /// <summary>Makes the buttons serve this game from now on.</summary>
    public void Initialize(PhoneMiniGameBase? game)
    {
        if (game == null)
        {
            Log.Warning("phoneMiniGameBase not found", this);
            return;
        }
        _game = game;
        Bind(playButton, game.StartGame);
        Bind(playAgainButton, game.StartGame);
        Bind(exitButton, game.HideMiniGame);
        playAgainPanelImageRectTransform = playAgainPanel.OrNone()?.RectTransform;
        _playAgainButtonRectTransform = playAgainButton.OrNone()?.Transform as RectTransform;
    }

    public void SetScoreText(int score)
    {
        string digits = ToDigits(score);
        foreach (Text? text in scoreTexts) text.OrNone()?.Value = digits;
    }

    public void SetHighscoreText(int highscore) => highscoreText.OrNone()?.Value = ToDigits(highscore);

    /// <summary>Hides the start view and the retry view, because a round starts.</summary>
    public void CleanScreenForGamePlay()
    {
        startUI.OrNone()?.IsActiveSelf = false;
        retryUI.OrNone()?.IsActiveSelf = false;
        ResetTimerUI();
    }

    /// <summary>Shows the retry view, because a round has ended.</summary>
    public void ShowRetrySreen() => retryUI.OrNone()?.IsActiveSelf = true;

    /// <summary>Shows or hides what praises a new best result.</summary>
    public void ShowCheers(bool isBest) => cheers.OrNone()?.IsActiveSelf = isBest;

    /// <summary>Shows the start view again, for the next game.</summary>
    public void ResetToFirstStart()
    {
        retryUI.OrNone()?.IsActiveSelf = false;
        startUI.OrNone()?.IsActiveSelf = true;
        ResetTimerUI();
        SetScoreText(0);
    }

    /// <summary>Shows the full time of a round.</summary>
    public void ResetTimerUI()
    {
        ShowSeconds((int)RoundSeconds);
        progressBarFill.OrNone()?.FillAmount = 1;
    }

    /// <param name="timeLeft">The seconds that are left of the round.</param>
    public void UpdateTimeLeft(float timeLeft)
    {
        if (timeLeftFormat is TimeLeftFormat.WithInt or TimeLeftFormat.Both) ShowSeconds((int)MathF.Ceiling(timeLeft));

        if (progressBarFill == null) return;
        if (timeLeftFormat == TimeLeftFormat.WithProgressBar) progressBarFill.FillAmount = timeLeft / RoundSeconds;

        // Beside the number, the bar only shows how time passes: seconds that the child wins don't make it longer again.
        if (timeLeftFormat == TimeLeftFormat.Both) progressBarFill.FillAmount -= Time.Delta / RoundSeconds;
    }

    // The next methods give the buttons and signs the pictures of a game. Without a picture, a sign is hidden.

    public void ChangeProgressBarBg(Sprite? sprite) => Show(progressBarBg, sprite);

    public void ChangeProgressBarFill(Sprite? sprite) => Show(progressBarFill, sprite);

    public void ChangeTimerIcon(Sprite? sprite) => Show(timerIcon, sprite);

    public void ChangeScoreBg(Sprite? sprite) => Show(scoreBg, sprite);

    public void ChangeScoreIcon(Sprite? sprite) => Show(scoreIcon, sprite);

    public void ChangePlayAgainPanel(Sprite? sprite) => Show(playAgainPanel, sprite);

    public void ChangePlayButton(Sprite? sprite) => Show(ImageOf(playButton), sprite);

    public void ChangePlayAgainButton(Sprite? sprite) => Show(ImageOf(playAgainButton), sprite);

    /// <summary>Gives the exit button a picture. Without one, the button can't be pressed.</summary>
    public void ChangeExitButton(Sprite? sprite)
    {
        ImageOf(exitButton)?.Sprite = sprite;
        exitButton.OrNone()?.IsEnabled = sprite != null;
    }

    // The next methods arrange the retry view, in pixels.

    public void ChangePlayAgainPanelImageDimensions(Vector2 size) =>
        playAgainPanelImageRectTransform.OrNone()?.SizeDelta = size;

    public void ChangePlayAgainButtonPosition(Vector2 position) =>
        _playAgainButtonRectTransform.OrNone()?.AnchoredPosition = position;

    public void ChangePlayAgainScorePosition(Vector2 position) =>
        playAgainScoreRectTransform.OrNone()?.AnchoredPosition = position;

    public void ChangeHighscorePosition(Vector2 position) =>
        highscoreRectRectTransform.OrNone()?.AnchoredPosition = position;

    private static string ToDigits(int number) => number.ToString(CultureInfo.InvariantCulture);

    private static Image? ImageOf(Button? button) => button.OrNone()?.GetComponent<Image>();

    /// <summary>Gives an image its picture, or hides the image if there is none.</summary>
    private static void Show(Image? image, Sprite? sprite)
    {
        if (image == null) return;
        image.Sprite = sprite;
        image.IsEnabled = sprite != null;
    }

    /// <summary>Makes a button do this, and nothing else.</summary>
    private static void Bind(Button? button, Action answer)
    {
        button.OrNone()?.Clicked.RemoveAllListeners();
        button.OrNone()?.Clicked.AddListener(answer);
    }

    private void ShowSeconds(int seconds)
    {
        if (timeLeftText == null) return;
        bool isShownAlready = seconds == _shownSeconds && timeLeftText.Value.Length > 0;
        if (isShownAlready) return; // without this, each frame would allocate a new text
        _shownSeconds = seconds;
        timeLeftText.Value = ToDigits(seconds);
    }
}
