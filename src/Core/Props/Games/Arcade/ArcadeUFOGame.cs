using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// An arcade cabinet on whose screen flying saucers come down. It stands between two seats. Whoever sits there with a toy gun in the hand
/// next to the screen can shoot: each touch of the gun hits all saucers on that half of the screen. Taking the gun is a shot as well, and
/// so is sitting down with it. The game ends when too many saucers have got away.
/// </summary>
[Saved]
public class ArcadeUFOGame : Prop
{
    private const float SECONDS_BETWEEN_SAUCERS = 2;

    public UFOBot[] ufoArray = []; // the saucers, which are used again and again
    public float[] ufoXStartingPositions = []; // nothing reads this field, but it is part of the save format
    public float ufoYStartingPosition; // nothing reads this field, but it is part of the save format
    public Socket leftCharacterSocket = null!; // the left seat
    public Socket rightCharacterSocket = null!; // the right seat
    public int maxMissedPointsAllowed = 10; // the game ends as soon as so many saucers have got away
    public KeyTag gunUfoKeyTag = null!; // tells a gun from other toys
    public bool isOn; // a game has begun, and wasn't lost yet; ResetGame doesn't change this

    private int _escapedSaucers;
    private Routine? _sending;

    /// <summary>Whether saucers are coming.</summary>
    public bool IsRunning => _sending is { IsRunning: true };

    protected override void Start()
    {
        bool wasOn = isOn; // when the room was saved
        EndGame();
        new Player(this, leftCharacterSocket, isLeft: true).WatchSeat(wasOn);
        new Player(this, rightCharacterSocket, isLeft: false).WatchSeat(wasOn);
    }

    /// <summary>Begins a game, unless one is running.</summary>
    public void BeginGame()
    {
        if (IsRunning) return;
        isOn = true;
        Restart(ref _sending, IE_SendSaucers());
    }

    /// <summary>Counts saucers that got away. Too many of them end the game.</summary>
    public void IncrementMissedPoints(int points)
    {
        _escapedSaucers += points;
        if (_escapedSaucers >= maxMissedPointsAllowed) EndGame();
    }

    /// <summary>Takes all saucers off the screen, and sends no more until somebody begins a game.</summary>
    public void ResetGame()
    {
        StopRoutine(_sending);
        foreach (UFOBot saucer in ufoArray) saucer.Hide();
        ResetPoints();
    }

    public void ResetPoints() => _escapedSaucers = 0;

    /// <summary>Makes both players get out of their seats.</summary>
    public void DiscardCharactersOnGameHide()
    {
        leftCharacterSocket.TryToRemoveAll(drop: true, supressWarnings: true);
        rightCharacterSocket.TryToRemoveAll(drop: true, supressWarnings: true);
    }

    private void EndGame()
    {
        isOn = false;
        ResetGame();
    }

    private IEnumerator IE_SendSaucers()
    {
        while (true)
        {
            UFOBot[] waiting = Array.FindAll(ufoArray, saucer => !saucer.IsUsed);
            if (waiting.Length > 0) waiting[Chance.Range(0, waiting.Length)].UfoStartMoving();
            yield return Wait.Seconds(SECONDS_BETWEEN_SAUCERS);
        }
    }

    /// <summary>
    /// Whoever sits in one of the two seats. A gun counts only in the hand next to the screen. People face the viewer, so this is the left
    /// hand in the left seat, and the right hand in the right seat.
    /// </summary>
    private sealed class Player(ArcadeUFOGame game, Socket seat, bool isLeft)
    {
        private Draggable? _gun; // in the hand next to the screen
        private Action? _forgetHand;
        private Action? _forgetGun;

        /// <summary>Waits for somebody to sit down. Whoever sits there already can shoot at once.</summary>
        /// <param name="wasOn">Whether a game was on when the room was saved. If somebody sits there, a new one begins.</param>
        public void WatchSeat(bool wasOn)
        {
            game.WhenReceived(seat, SitDown);
            game.WhenRemoved(seat, _ => Forget());
            if (seat.Elements.FirstOrDefault().OrNone() is not { } somebody) return;
            WatchHandOf(somebody);
            if (wasOn) game.BeginGame();
        }

        private void SitDown(SocketHandlerBase somebody)
        {
            game.BeginGame();
            WatchHandOf(somebody);
            if (_gun is not null) Shoot(); // they brought a gun along
        }

        private void WatchHandOf(SocketHandlerBase somebody)
        {
            Forget();
            if (somebody.GetComponent<CharacterController>()?.socketData is not { } body) return;
            Socket? hand = isLeft ? body.handLeft : body.handRight;
            if (FindGun(hand) is { } gun) WaitForTouchesOf(gun);
            _forgetHand = game.WhenRemoved(hand, _ => ForgetGun());
            _forgetHand += game.WhenReceived(hand, _ => TakeGunIn(hand));
        }

        private void TakeGunIn(Socket? hand)
        {
            if (FindGun(hand) is not { } gun) return;
            WaitForTouchesOf(gun);
            Shoot();
        }

        /// <returns>The gun in a hand, or null if the hand is empty or holds something else.</returns>
        private Draggable? FindGun(Socket? hand)
        {
            if (hand.OrNone()?.Elements.FirstOrDefault().OrNone() is not { } held) return null;
            bool isGun = held.GetComponentsBelow<DataHolderKeyTag>().Exists(holder => holder.ValueExists(game.gunUfoKeyTag));
            return isGun ? held.GetComponent<Draggable>() : null;
        }

        private void WaitForTouchesOf(Draggable gun)
        {
            ForgetGun();
            _gun = gun;
            _forgetGun = game.WhenPressed(gun, Shoot); // not WhenTapped, since small children leave the finger there
        }

        private void Shoot()
        {
            game.BeginGame();
            foreach (UFOBot saucer in game.ufoArray)
            {
                if (saucer.IsUsed && saucer.IsInLeftPart == isLeft) saucer.ShootUfo();
            }
        }

        private void Forget()
        {
            _forgetHand?.Invoke();
            _forgetHand = null;
            ForgetGun();
        }

        private void ForgetGun()
        {
            _forgetGun?.Invoke();
            _forgetGun = null;
            _gun = null;
        }
    }
}
