using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A basketball machine. A coin starts a game, in which the machine counts the balls that fall through its hoop until time is up. The game
/// itself isn't saved.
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
        onOffScreen.Revert(); // the room may have been saved during a game, when the screen was on
    }

    /// <summary>Tells the machine that a ball has fallen through the hoop. The ball counts if a game is on.</summary>
    public void Triggered()
    {
        if (_isPlaying) IncrementScore();
    }

    public void StartGame()
    {
        onOffScreen.Execute();
        _isPlaying = true;
        ResetGame();
        CancelCalls(nameof(CountDown)); // a second coin during a game begins a new one, and there must not be two countdowns
        CallRepeatedly(nameof(CountDown), first: 1, interval: 1);
    }

    /// <summary>Puts the time and the score back to where a game begins.</summary>
    public void ResetGame()
    {
        _secondsLeft = playTime;
        _score = 0;
        ShowTime();
        ShowScore();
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
        ShowScore();
    }

    /// <summary>Takes a second off the clock. When the clock has shown 0 for a second, the game is over.</summary>
    private void CountDown()
    {
        if (_secondsLeft < 1)
        {
            GameOver();
            return;
        }
        _secondsLeft--;
        ShowTime();
    }

    private void ShowTime() => timerText.Text = $"{_secondsLeft:00}";

    private void ShowScore() => scoreText.Text = $"{_score:00}";
}
