using System.Globalization;
using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// An arcade machine with moles that look out of their holes one by one. A coin starts a game, which lasts for a while. Each mole that a
/// child hits while it is out counts as a point.
/// </summary>
/// <remarks>An <see cref="ActionSpriteSwap"/> on a mole's object changes its picture when it is hit.</remarks>
[Saved]
public class WhackAMole : Prop
{
    private const float SECONDS_SHOWN_AS_HIT = 0.35f;

    public float timeBetweenMoles = 0.5f; // seconds from one to the next
    public int playTime = 30; // seconds
    public ActionSpriteSwap onOffScreen = null!; // executed when a game begins, reverted when it ends
    public ActionTransform[] moleActionTransforms = []; // each lifts a mole out of its hole, and is on the same object as its Clickable
    public TextMesh scoreText = null!;
    public TextMesh timerText = null!; // shows how many seconds are left
    public Socket coinSocket = null!;
    public ActionAudioControl endGameSound = null!;
    public ParticleSystemEntity endGameParticleTop = null!;
    public ParticleSystemEntity endGameParticleBot = null!;

    private readonly HashSet<ActionTransform> _molesToHit = []; // those that are out, and were not hit yet
    private int _score;
    private int _secondsLeft;

    protected override void Start()
    {
        BeforeSave(() => ResetGame(shouldPlaySound: false));
        foreach (ActionTransform mole in moleActionTransforms)
        {
            Clickable clickable = mole.GetRequiredComponent<Clickable>();
            mole.Revert();
            WhenPressed(clickable, () => Hit(mole));
            WhenTapped(clickable, () => Hit(mole)); // a toy hammer taps the mole without pressing it
            WhenReverted(mole.m_transform, () => _molesToHit.Remove(mole));
        }
        WhenReceived(coinSocket, _ => BeginGame());
    }

    /// <summary>Lets a mole look out of its hole. It may be one that is out already.</summary>
    public void MoveRandomMoleUp()
    {
        ActionTransform mole = moleActionTransforms[Chance.Range(0, moleActionTransforms.Length)];
        _molesToHit.Add(mole);
        mole.GetComponent<ActionSpriteSwap>()?.Revert();
        mole.Execute();
    }

    /// <summary>Shows the seconds that are left. When the clock has shown 0 for a second, the game ends.</summary>
    public void DecrementTimer()
    {
        if (_secondsLeft < 0)
        {
            ResetGame(shouldPlaySound: true);
            return;
        }
        timerText.Text = ToDigits(_secondsLeft);
        _secondsLeft--;
    }

    /// <summary>Ends the game. The particles play even if there was none. A mole that is still out can still be hit.</summary>
    public void ResetGame(bool shouldPlaySound)
    {
        if (shouldPlaySound) endGameSound.Execute();
        endGameParticleTop.Play();
        endGameParticleBot.Play();
        onOffScreen.Revert();
        CancelCalls(nameof(MoveRandomMoleUp));
        CancelCalls(nameof(DecrementTimer));
        timerText.Text = ToDigits(0);
    }

    private void BeginGame()
    {
        onOffScreen.Execute();
        _score = 0; // the display goes on showing the last score until the first hit
        _secondsLeft = playTime;

        // A second coin during a game adds another call of each, so that moles and clock are twice as fast.
        CallRepeatedly(nameof(MoveRandomMoleUp), first: timeBetweenMoles, interval: timeBetweenMoles);
        CallRepeatedly(nameof(DecrementTimer), first: 1, interval: 1);
    }

    /// <summary>Counts a mole that is out, shows for a moment that it was hit, and sends it back into its hole.</summary>
    private void Hit(ActionTransform mole)
    {
        if (!_molesToHit.Remove(mole)) return;
        _score++;
        scoreText.Text = ToDigits(_score);
        mole.GetComponent<ActionSpriteSwap>()?.Execute();

        // As mole.Revert() does, but with another delay.
        mole.m_transform.Revert(mole.target, mole.property.duration, outDelay: SECONDS_SHOWN_AS_HIT);
        mole.isOn = false;
    }

    private static string ToDigits(int number) => number.ToString("D3", CultureInfo.InvariantCulture);
}
