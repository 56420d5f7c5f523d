using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A basketball machine: a coin starts a turn, in which each ball that falls through the hoop counts.</summary>
[Saved]
public class BasketBallArcadeGame : Prop
{
    public int playTime = 60; // seconds
    public TextMesh timerText = null!;
    public TextMesh scoreText = null!;
    public Socket coinSocket = null!;
    public ActionSpriteSwap onOffScreen = null!;
    public ActionAudioControl? gameOverSound;
    public ParticleSystemEntity? gameOverParticle;

    private int timeLeft;
    private int score;
    private bool isPlaying;

    protected override void Start()
    {
        WhenReceived(coinSocket, _ => StartGame());
        onOffScreen.Revert(); // a turn is not saved, its screen is
    }

    /// <summary>A ball has fallen through the hoop.</summary>
    public void Triggered()
    {
        if (isPlaying) IncrementScore();
    }

    public void StartGame()
    {
        onOffScreen.Execute();
        isPlaying = true;
        ResetGame();
        CancelCalls(nameof(CountDown)); // or another coin would make the clock run twice as fast
        CallRepeatedly(nameof(CountDown), 1, 1);
    }

    public void ResetGame()
    {
        timeLeft = playTime;
        score = 0;
        timerText.Text = $"{timeLeft}";
        scoreText.Text = "00";
    }

    public void GameOver()
    {
        gameOverSound?.Execute();
        gameOverParticle?.Play();
        CancelCalls(nameof(CountDown));
        onOffScreen.Revert();
        isPlaying = false;
    }

    public void IncrementScore() => scoreText.Text = $"{++score:00}";

    private void CountDown()
    {
        if (timeLeft < 1) GameOver();
        else timerText.Text = $"{--timeLeft:00}";
    }
}
