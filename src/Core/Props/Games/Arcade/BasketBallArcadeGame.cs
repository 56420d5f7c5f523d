using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A basketball machine. A coin starts a game, in which the machine counts the balls that fall through its hoop until time is up.
/// </summary>
[Saved]
public class BasketBallArcadeGame : Prop
{
    public int playTime = 60; // seconds
    public TextMesh timerText = null!; // shows how many seconds are left
    public TextMesh scoreText = null!;
    public Socket coinSocket = null!;
    public ActionSpriteSwap onOffScreen = null!; // executed when a game begins, reverted when it ends
    public ActionAudioControl? gameOverSound;
    public ParticleSystemEntity? gameOverParticle;

    private int _secondsLeft;
    private int _score;
    private bool _isPlaying;

    protected override void Start()
    {
        WhenReceived(coinSocket, _ => StartGame());
        onOffScreen.Revert(); // a game is not saved, but its screen is
    }

    /// <summary>Counts a ball that has fallen through the hoop, if a game is on.</summary>
    public void Triggered()
    {
        if (_isPlaying) IncrementScore();
    }

    public void StartGame()
    {
        onOffScreen.Execute();
        _isPlaying = true;
        ResetGame();
        CancelCalls(nameof(CountDown)); // without this, the clock would run twice as fast after a second coin
        CallRepeatedly(nameof(CountDown), 1, 1);
    }

    public void ResetGame()
    {
        _secondsLeft = playTime;
        _score = 0;
        timerText.Text = $"{_secondsLeft}";
        scoreText.Text = "00";
    }

    public void GameOver()
    {
        gameOverSound?.Execute();
        gameOverParticle?.Play();
        CancelCalls(nameof(CountDown));
        onOffScreen.Revert();
        _isPlaying = false;
    }

    public void IncrementScore()
    {
        _score++;
        scoreText.Text = $"{_score:00}";
    }

    private void CountDown()
    {
        if (_secondsLeft < 1)
        {
            GameOver();
            return;
        }
        _secondsLeft--;
        timerText.Text = $"{_secondsLeft:00}";
    }
}
