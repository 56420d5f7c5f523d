namespace Framework.Extensions;

/// <summary>A dance floor: whoever stands on it moves to the music, and is merry.</summary>
[Saved]
public class CharacterDanceMoves : Prop
{
    // Whole seconds.
    private const int SOONEST_LAUGH = 10;
    private const int LATEST_LAUGH = 19;
    private const float SETTLES_IN = 0.2f; // seconds, for whoever is let go in the air

    private static readonly CharacterEmotionType[] _merryMoods =
        [CharacterEmotionType.Laugh, CharacterEmotionType.Smile, CharacterEmotionType.Normal];

    public Socket? characterSocket;
    public DanceMove[] danceMovesArray = []; // for each band of loudness, from the quietest
    public float maxDistanceToDanceOnX = 1.024f;
    public float moveCoolDown = 0.5f; // seconds
    public bool animateInSynchrony; // else everybody dances something else
    public BoxCollider2D? limiterCollider; // where their feet stay
    public bool dancingIsOn;

    private readonly List<Dancer> _dancers = []; // in the order in which they came
    private float _lastMoveTime = float.NegativeInfinity;

    protected override void Start()
    {
        if (characterSocket == null) return;
        WhenReceived(characterSocket, Welcome);
        WhenRemoved(characterSocket, SayGoodbye);
        characterSocket.onAfterRecevingTry += SortByFeet;
        WhenGone(() => characterSocket?.onAfterRecevingTry -= SortByFeet);
        WhenLoaded(WelcomeWhoStandsThere);
        BeforeSave(ComeToRest);
    }

    public void StartDancing()
    {
        dancingIsOn = true;
        CancelCalls(nameof(BeMerry));
        CallRepeatedly(nameof(BeMerry), first: SomeSeconds(), interval: SomeSeconds());
        foreach (Dancer dancer in _dancers) SetupCharacterForDance(dancer.Person);
    }

    public void StopDancing()
    {
        dancingIsOn = false;
        CancelCalls(nameof(BeMerry));
        ComeToRest();
    }

    /// <summary>The music has reached that band: everybody makes a move, unless the last one was too recent.</summary>
    public void PlayMoveByIndex(int index)
    {
        if (danceMovesArray.Length == 0 || Time.Now - _lastMoveTime < moveCoolDown) return;
        _lastMoveTime = Time.Now;
        foreach ((int i, Dancer dancer) in Free().Index())
        {
            SetupCharacterForDance(dancer.Person); // a pause has let the limbs go
            dancer.Dance(danceMovesArray[InTurn(index, i, danceMovesArray.Length)], maxDistanceToDanceOnX);
        }
    }

    /// <summary>Its limbs follow the dance alone.</summary>
    public void SetupCharacterForDance(CharacterController character) => character.FreezeLimbs();

    private static int SomeSeconds() => Chance.Range(SOONEST_LAUGH, LATEST_LAUGH + 1);

    // Called by its name.
    private void BeMerry()
    {
        int first = Chance.Range(0, _merryMoods.Length);
        foreach ((int i, Dancer dancer) in Free().Index())
            dancer.Person.FindOwn<CharacterFace>()?.ChangeEmotion(_merryMoods[InTurn(first, i, _merryMoods.Length)], silent: false);
    }

    private int InTurn(int first, int dancer, int count) => (first + (animateInSynchrony ? 0 : dancer)) % count;

    /// <summary>Those whom no finger holds.</summary>
    private List<Dancer> Free() => _dancers.FindAll(static dancer => dancer is { IsThere: true, Body.IsInHand: false });

    private void WelcomeWhoStandsThere()
    {
        foreach (SocketHandlerBase item in characterSocket!.Elements.ToArray()) Welcome(item);
    }

    private void Welcome(SocketHandlerBase item)
    {
        if (item.OrNone()?.GetComponentBelow<CharacterController>() is not { } person || Find(person) is not null) return;
        if (person.GetComponent<Draggable>() is not { } body) return;

        var dancer = new Dancer(person, body);
        dancer.Leaving = WhenPressed(body, dancer.ComeToRest);
        _dancers.Add(dancer);
        if (dancingIsOn) SetupCharacterForDance(person);
        if (limiterCollider.OrNone() is { } limiter) dancer.StepInside(limiter.Bounds);
    }

    private void SayGoodbye(SocketHandlerBase item)
    {
        if (Find(item.OrNone()?.GetComponentBelow<CharacterController>()) is not { } dancer) return;
        dancer.ComeToRest();
        dancer.Leaving();
        _dancers.Remove(dancer);
    }

    private Dancer? Find(CharacterController? person) => _dancers.Find(dancer => dancer.Person == person);

    private void ComeToRest()
    {
        foreach (Dancer dancer in _dancers) dancer.ComeToRest();
    }

    // The socket has just sorted them among themselves alone.
    private void SortByFeet(SocketBase socket, SocketHandlerBase item)
    {
        foreach (SocketHandlerBase held in socket.Elements)
        {
            if (held.OrNone()?.GetComponent<Draggable>() is { } body)
                body.sortingGroup.SortingOrder = ComponentExtensions.GetOrderByY(body.GetLowestPoint);
        }
    }

    private sealed class Dancer(CharacterController person, Draggable body)
    {
        private Tween[] _moves = [];
        private Tween? _landing;

        public CharacterController Person => person;

        public Draggable Body => body;

        public bool IsThere => person != null;

        public Action Leaving { get; set; } = static () => { };

        /// <summary>The last move ends wherever it is.</summary>
        public void Dance(DanceMove move, float maxDistance)
        {
            EndMoves();
            CharacterBase.SocketData sockets = person.socketData;
            _moves = move.PlayDanceMove(
                sockets.handRight.OrNone()?.Transform.Parent, sockets.handLeft.OrNone()?.Transform.Parent, person, maxDistance);
        }

        public void ComeToRest()
        {
            if (!IsThere) return;
            _landing?.Kill(complete: true);
            EndMoves();
            person.Transform.LocalAngle = 0;
            person.UnfreezeLimbs();
            person.SetHandsToDefault();
        }

        public void StepInside(Bounds floor)
        {
            float feet = body.GetLowestPoint;
            float inside = Math.Clamp(feet, floor.Min.Y, floor.Max.Y);
            body.sortingGroup.SortingOrder = ComponentExtensions.GetOrderByY(inside);
            if (feet != inside) _landing = body.Transform.TweenY(body.Transform.Y + inside - feet, SETTLES_IN).Eased(Ease.OutBounce);
        }

        private void EndMoves()
        {
            foreach (Tween move in _moves) move.Kill();
        }
    }
}
