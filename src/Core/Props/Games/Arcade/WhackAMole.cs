using System.Globalization;
using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Moles that look out of their holes for as long as a coin lasts. Each that is hit while it is out counts.</summary>
/// <remarks>Beside a mole's action, an <see cref="ActionSpriteSwap"/> shows it hit.</remarks>
[Saved]
public class WhackAMole : Prop
{
    private const float SEEN_HIT_FOR = 0.35f; // seconds

    public float timeBetweenMoles = 0.5f; // seconds
    public int playTime = 30; // seconds
    public ActionSpriteSwap onOffScreen = null!;
    public ActionTransform[] moleActionTransforms = []; // each on its mole, beside its Clickable
    public TextMesh scoreText = null!;
    public TextMesh timerText = null!;
    public Socket coinSocket = null!;
    public ActionAudioControl endGameSound = null!;
    public ParticleSystemEntity endGameParticleTop = null!;
    public ParticleSystemEntity endGameParticleBot = null!;

    private readonly HashSet<ActionTransform> _out = []; // and not yet hit since they rose
    private Clickable[] moleClickables = [];
    private int score;
    private int timeLeft;

    protected override void Start()
    {
        BeforeSave(() => ResetGame(shouldPlaySound: false));
        moleClickables = Array.ConvertAll(moleActionTransforms, mole => mole.GetRequiredComponent<Clickable>());
        foreach ((ActionTransform mole, Clickable clickable) in moleActionTransforms.Zip(moleClickables))
        {
            mole.Revert();
            WhenPressed(clickable, () => Hit(mole)); // small hands press for longer than a tap
            WhenTapped(clickable, () => Hit(mole)); // by something that a finger holds
            WhenReverted(mole.m_transform, () => _out.Remove(mole));
        }
        WhenReceived(coinSocket, _ => BeginGame());
    }

    public void MoveRandomMoleUp()
    {
        ActionTransform mole = moleActionTransforms[Chance.Range(0, moleActionTransforms.Length)];
        _out.Add(mole);
        mole.GetComponent<ActionSpriteSwap>()?.Revert();
        mole.Execute();
    }

    public void DecrementTimer()
    {
        if (timeLeft < 0) ResetGame(shouldPlaySound: true);
        else timerText.Text = InDigits(timeLeft--);
    }

    public void ResetGame(bool shouldPlaySound)
    {
        if (shouldPlaySound) endGameSound.Execute();
        endGameParticleTop.Play();
        endGameParticleBot.Play();
        onOffScreen.Revert();
        CancelCalls(nameof(MoveRandomMoleUp));
        CancelCalls(nameof(DecrementTimer));
        timerText.Text = InDigits(0);
    }

    // A second coin plays along with the first: all goes twice as fast.
    private void BeginGame()
    {
        onOffScreen.Execute();
        score = 0;
        timeLeft = playTime;
        CallRepeatedly(nameof(MoveRandomMoleUp), timeBetweenMoles, timeBetweenMoles);
        CallRepeatedly(nameof(DecrementTimer), 1, 1);
    }

    private void Hit(ActionTransform mole)
    {
        if (!_out.Remove(mole)) return;
        scoreText.Text = InDigits(++score);
        mole.GetComponent<ActionSpriteSwap>()?.Execute();
        mole.m_transform.Revert(mole.target, mole.property.duration, SEEN_HIT_FOR);
        mole.isOn = false;
    }

    private static string InDigits(int number) => number.ToString("D3", CultureInfo.InvariantCulture);
}
