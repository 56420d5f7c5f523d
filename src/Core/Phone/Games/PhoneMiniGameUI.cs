using System.Globalization;

namespace Framework.Extensions;

/// <summary>What lies over every game on the phone: its buttons, the time that is left, the points and the best ones.</summary>
[Saved]
public class PhoneMiniGameUI : Behaviour
{
    public Image? progressBarBg;
    public Image? progressBarFill;
    public Image? timerIcon;
    public Image? scoreBg;
    public Image? scoreIcon;
    public Button? playButton;
    public Image? playAgainPanel;
    public Button? playAgainButton;
    public Button? exitButton;
    public RectTransform? playAgainScoreRectTransform;
    public RectTransform? highscoreRectRectTransform;
    public RectTransform? playAgainPanelImageRectTransform;
    public Text[] scoreTexts = [];
    public Text? highscoreText;
    public TimeLeftFormat timeLeftFormat;
    public Text? timeLeftText;
    public GameObject? startUI;
    public GameObject? retryUI;

    /// <summary>On the retry screen: cheers for a game that was the best so far.</summary>
    [NotSaved] public GameObject? cheers;

    private PhoneMiniGameBase? _phoneMiniGameBase;
    private RectTransform? _playAgainButtonRectTransform;
    private int _secondsShown;

    public enum TimeLeftFormat { WithInt = 0, WithProgressBar = 1, Both = 2 }

    private float GameLength => _phoneMiniGameBase.OrNone()?.gamePlayDuration ?? 0;

    protected override void WhenDestroyed()
    {
        foreach (Button? button in new Button?[] { playButton, playAgainButton, exitButton }) button?.Clicked.RemoveAllListeners();
    }

    /// <summary>Its buttons belong to this game from now on.</summary>
    public void Initialize(PhoneMiniGameBase? game)
    {
        if (game == null)
        {
            Log.Warning("phoneMiniGameBase not found", this);
            return;
        }
        _phoneMiniGameBase = game;
        Bind(playButton, game.StartGame);
        Bind(playAgainButton, game.StartGame);
        Bind(exitButton, game.HideMiniGame);
        playAgainPanelImageRectTransform = playAgainPanel.OrNone()?.RectTransform;
        _playAgainButtonRectTransform = playAgainButton.OrNone()?.Transform as RectTransform;
    }

    public void SetScoreText(int score)
    {
        string shown = Written(score);
        foreach (Text? text in scoreTexts) text.OrNone()?.Value = shown;
    }

    public void SetHighscoreText(int highscore) => highscoreText.OrNone()?.Value = Written(highscore);

    public void CleanScreenForGamePlay()
    {
        startUI.OrNone()?.IsActiveSelf = false;
        retryUI.OrNone()?.IsActiveSelf = false;
        ResetTimerUI();
    }

    public void ShowRetrySreen() => retryUI.OrNone()?.IsActiveSelf = true;

    public void ShowCheers(bool isBest) => cheers.OrNone()?.IsActiveSelf = isBest;

    public void ResetToFirstStart()
    {
        retryUI.OrNone()?.IsActiveSelf = false;
        startUI.OrNone()?.IsActiveSelf = true;
        ResetTimerUI();
        SetScoreText(0);
    }

    public void ResetTimerUI()
    {
        ShowSeconds((int)GameLength);
        progressBarFill.OrNone()?.FillAmount = 1;
    }

    public void UpdateTimeLeft(float timeLeft)
    {
        if (timeLeftFormat != TimeLeftFormat.WithProgressBar) ShowSeconds((int)MathF.Ceiling(timeLeft));
        if (timeLeftFormat == TimeLeftFormat.WithInt || progressBarFill == null) return;
        if (timeLeftFormat == TimeLeftFormat.Both) progressBarFill.FillAmount -= Time.Delta / GameLength;
        else progressBarFill.FillAmount = 1 - (GameLength - timeLeft) / GameLength;
    }

    public void ChangeProgressBarBg(Sprite? sprite) => Show(progressBarBg, sprite);

    public void ChangeProgressBarFill(Sprite? sprite) => Show(progressBarFill, sprite);

    public void ChangeTimerIcon(Sprite? sprite) => Show(timerIcon, sprite);

    public void ChangeScoreBg(Sprite? sprite) => Show(scoreBg, sprite);

    public void ChangeScoreIcon(Sprite? sprite) => Show(scoreIcon, sprite);

    public void ChangePlayAgainPanel(Sprite? sprite) => Show(playAgainPanel, sprite);

    public void ChangePlayButton(Sprite? sprite) => Show(ImageOf(playButton), sprite);

    public void ChangePlayAgainButton(Sprite? sprite) => Show(ImageOf(playAgainButton), sprite);

    public void ChangeExitButton(Sprite? sprite)
    {
        ImageOf(exitButton)?.Sprite = sprite;
        exitButton.OrNone()?.IsEnabled = sprite != null;
    }

    public void ChangePlayAgainPanelImageDimensions(Vector2 size) =>
        playAgainPanelImageRectTransform.OrNone()?.SizeDelta = size;

    public void ChangePlayAgainButtonPosition(Vector2 position) =>
        _playAgainButtonRectTransform.OrNone()?.AnchoredPosition = position;

    public void ChangePlayAgainScorePosition(Vector2 position) =>
        playAgainScoreRectTransform.OrNone()?.AnchoredPosition = position;

    public void ChangeHighscorePosition(Vector2 position) =>
        highscoreRectRectTransform.OrNone()?.AnchoredPosition = position;

    private static string Written(int number) => number.ToString(CultureInfo.InvariantCulture);

    private static Image? ImageOf(Button? button) => button.OrNone()?.GetComponent<Image>();

    private static void Show(Image? image, Sprite? sprite)
    {
        if (image == null) return;
        image.Sprite = sprite;
        image.IsEnabled = sprite != null;
    }

    private static void Bind(Button? button, Action answer)
    {
        button.OrNone()?.Clicked.RemoveAllListeners();
        button.OrNone()?.Clicked.AddListener(answer);
    }

    // Written anew only when it changes: a game that nobody touches leaves no garbage.
    private void ShowSeconds(int seconds)
    {
        if (timeLeftText == null || (seconds == _secondsShown && timeLeftText.Value.Length > 0)) return;
        _secondsShown = seconds;
        timeLeftText.Value = Written(seconds);
    }
}
