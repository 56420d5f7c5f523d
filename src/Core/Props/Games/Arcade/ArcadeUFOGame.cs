using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// Saucers come down a screen between two seats. Whoever sits there with a toy gun in the hand next to the screen hits all those
/// on that side at each touch of the gun; so many that get away end the game.
/// </summary>
[Saved]
public class ArcadeUFOGame : Prop
{
    private const float NEXT_SAUCER_AFTER = 2; // seconds

    public UFOBot[] ufoArray = [];
    public float[] ufoXStartingPositions = []; // only the save format asks for these two
    public float ufoYStartingPosition;
    public Socket leftCharacterSocket = null!;
    public Socket rightCharacterSocket = null!;
    public int maxMissedPointsAllowed = 10;
    public KeyTag gunUfoKeyTag = null!;
    public bool isOn;

    private Action? _forgetLeft;
    private Action? _forgetRight;
    private int _missedPoints;
    private int _shootedPoints;
    private Routine? _saucers;

    /// <summary>Saucers come. Unlike <see cref="isOn"/>, false after <see cref="ResetGame"/>.</summary>
    public bool IsRunning => _saucers is { IsRunning: true };

    protected override void Start()
    {
        bool wasOn = isOn;
        StopGame();
        HearOf(leftCharacterSocket, isLeft: true, wasOn);
        HearOf(rightCharacterSocket, isLeft: false, wasOn);
    }

    /// <summary>Saucers come, unless they do already.</summary>
    public void BeginGame()
    {
        if (IsRunning) return;
        isOn = true;
        Restart(ref _saucers, IE_SendSaucers());
    }

    /// <summary>A saucer got away.</summary>
    public void IncrementMissedPoints(int points)
    {
        _missedPoints += points;
        if (_missedPoints >= maxMissedPointsAllowed) StopGame();
    }

    /// <summary>No more saucers come, and those on the screen are gone.</summary>
    public void ResetGame()
    {
        StopRoutine(_saucers);
        foreach (UFOBot saucer in ufoArray) saucer.Hide();
        ResetPoints();
    }

    public void ResetPoints()
    {
        _missedPoints = 0;
        _shootedPoints = 0;
    }

    /// <summary>Whoever sits there gets out.</summary>
    public void DiscardCharactersOnGameHide()
    {
        leftCharacterSocket.TryToRemoveAll(drop: true, supressErrors: true);
        rightCharacterSocket.TryToRemoveAll(drop: true, supressErrors: true);
    }

    private void HearOf(Socket seat, bool isLeft, bool wasOn)
    {
        WhenReceived(seat, somebody =>
        {
            BeginGame();
            if (Watch(somebody, isLeft) is not null) Shoot(isLeft);
        });
        WhenRemoved(seat, _ => Forget(isLeft));
        if (seat.Elements.FirstOrDefault().OrNone() is not { } first) return;
        Watch(first, isLeft);
        if (wasOn) BeginGame();
    }

    /// <returns>The gun that is in that hand already.</returns>
    private Draggable? Watch(SocketHandlerBase somebody, bool isLeft)
    {
        Forget(isLeft);
        if (somebody.GetComponent<CharacterController>()?.socketData is not { } body) return null;
        Socket? hand = isLeft ? body.handLeft : body.handRight;
        Draggable? gun = FindGun(hand);
        Action? forgetGun = gun is null ? null : HearTriggerOf(gun, isLeft);
        Action forget = WhenRemoved(hand, _ =>
        {
            forgetGun?.Invoke();
            forgetGun = null;
        });
        forget += WhenReceived(hand, _ =>
        {
            if (FindGun(hand) is not { } taken) return;
            forgetGun?.Invoke();
            forgetGun = HearTriggerOf(taken, isLeft);
            Shoot(isLeft);
        });
        forget += () => forgetGun?.Invoke();
        if (isLeft) _forgetLeft = forget;
        else _forgetRight = forget;
        return gun;
    }

    private void Forget(bool isLeft)
    {
        (isLeft ? _forgetLeft : _forgetRight)?.Invoke();
        if (isLeft) _forgetLeft = null;
        else _forgetRight = null;
    }

    private Draggable? FindGun(Socket? hand) => hand.OrNone()?.Elements.FirstOrDefault().OrNone() is { } held &&
        held.GetComponentsBelow<DataHolderKeyTag>().Exists(holder => holder.ValueExists(gunUfoKeyTag))
            ? held.GetComponent<Draggable>()
            : null;

    // At the press: small fingers stay too long for a tap.
    private Action HearTriggerOf(Draggable gun, bool isLeft) => WhenPressed(gun, () => Shoot(isLeft));

    private void Shoot(bool isLeft)
    {
        BeginGame();
        foreach (UFOBot saucer in ufoArray)
        {
            if (!saucer.IsUsed || saucer.IsInLeftPart != isLeft) continue;
            saucer.ShootUfo();
            _shootedPoints++;
        }
    }

    private void StopGame()
    {
        isOn = false;
        ResetGame();
    }

    private IEnumerator IE_SendSaucers()
    {
        while (true)
        {
            UFOBot[] free = Array.FindAll(ufoArray, saucer => !saucer.IsUsed);
            if (free.Length > 0) free[Chance.Range(0, free.Length)].UfoStartMoving(); // or the sky is full enough
            yield return Wait.Seconds(NEXT_SAUCER_AFTER);
        }
    }
}
