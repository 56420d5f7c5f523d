namespace Framework.Extensions;

/// <summary>A dance floor. While there is music, everybody who stands on it dances, and laughs now and then.</summary>
[Saved]
public class CharacterDanceMoves : Prop
{
    private const int SHORTEST_LAUGH_INTERVAL = 10; // seconds
    private const int LONGEST_LAUGH_INTERVAL = 19; // seconds
    private const float SECONDS_TO_STEP_INSIDE = 0.2f;

    private static readonly CharacterEmotionType[] _merryMoods =
        [CharacterEmotionType.Laugh, CharacterEmotionType.Smile, CharacterEmotionType.Normal];

    public Socket? characterSocket; // holds the dancers
    public DanceMove[] danceMovesArray = []; // one for each interval of loudness, from the quietest to the loudest
    public float maxDistanceToDanceOnX = 1.024f; // units from the middle of the floor to either side
    public float moveCoolDown = 0.5f; // seconds between two moves
    public bool animateInSynchrony; // whether all dancers make the same move
    public BoxCollider2D? limiterCollider; // the area in which the feet of the dancers stay
    public bool dancingIsOn;

    private readonly List<Dancer> _dancers = []; // in the order in which they came
    private float _lastMoveTime = float.NegativeInfinity;

    protected override void Start()
    {
        if (characterSocket == null) return;
        WhenReceived(characterSocket, AddDancer);
        WhenRemoved(characterSocket, RemoveDancer);
        characterSocket.onAfterRecevingTry += SortByFeet;
        WhenGone(() => characterSocket?.onAfterRecevingTry -= SortByFeet);
        WhenLoaded(AddEverybodyOnFloor);
        BeforeSave(BringAllToRest);
    }

    public void StartDancing()
    {
        dancingIsOn = true;
        CancelCalls(nameof(ShowMerryFaces));
        CallRepeatedly(nameof(ShowMerryFaces), first: DrawLaughInterval(), interval: DrawLaughInterval()); // the same interval each time
        foreach (Dancer dancer in _dancers) SetupCharacterForDance(dancer.Person);
    }

    public void StopDancing()
    {
        dancingIsOn = false;
        CancelCalls(nameof(ShowMerryFaces));
        BringAllToRest();
    }

    /// <summary>
    /// Lets all dancers make a move, unless the last one was too recent. This is called when the music has reached an interval of loudness.
    /// </summary>
    /// <param name="index">The number of the interval, and of the move.</param>
    public void PlayMoveByIndex(int index)
    {
        if (danceMovesArray.Length == 0 || Time.Now - _lastMoveTime < moveCoolDown) return;
        _lastMoveTime = Time.Now;
        foreach ((int i, Dancer dancer) in FindFreeDancers().Index())
        {
            SetupCharacterForDance(dancer.Person); // again, since a pause of the game lets arms and legs dangle
            dancer.Dance(danceMovesArray[IndexFor(i, index, danceMovesArray.Length)], maxDistanceToDanceOnX);
        }
    }

    /// <summary>Keeps the arms and legs from dangling, so that only the dance moves them.</summary>
    public void SetupCharacterForDance(CharacterController character) => character.FreezeLimbs();

    private static int DrawLaughInterval() => Chance.Range(SHORTEST_LAUGH_INTERVAL, LONGEST_LAUGH_INTERVAL + 1);

    private void ShowMerryFaces()
    {
        int first = Chance.Range(0, _merryMoods.Length);
        foreach ((int i, Dancer dancer) in FindFreeDancers().Index())
            dancer.Person.FindOwn<CharacterFace>()?.ChangeEmotion(_merryMoods[IndexFor(i, first, _merryMoods.Length)], silent: false);
    }

    /// <summary>
    /// Returns the index of the move or the mood for a dancer. In synchrony, it is the same for all. Otherwise, each dancer has the one
    /// that follows that of the dancer before.
    /// </summary>
    /// <param name="first">The index for the first dancer.</param>
    /// <param name="count">How many moves or moods there are.</param>
    private int IndexFor(int dancer, int first, int count) => animateInSynchrony ? first % count : (first + dancer) % count;

    /// <summary>Lists the dancers whom no finger holds.</summary>
    private List<Dancer> FindFreeDancers() => _dancers.FindAll(static dancer => dancer is { IsThere: true, Body.IsInHand: false });

    private void AddEverybodyOnFloor()
    {
        foreach (SocketHandlerBase item in characterSocket!.Elements.ToArray()) AddDancer(item);
    }

    private void AddDancer(SocketHandlerBase item)
    {
        if (item.OrNone()?.GetComponentBelow<CharacterController>() is not { } person || Find(person) is not null) return;
        if (person.GetComponent<Draggable>() is not { } body) return;

        var dancer = new Dancer(person, body);
        dancer.StopListening = WhenPressed(body, dancer.ComeToRest);
        _dancers.Add(dancer);
        if (dancingIsOn) SetupCharacterForDance(person);
        if (limiterCollider.OrNone() is { } floor) dancer.StepInside(floor.Bounds);
    }

    private void RemoveDancer(SocketHandlerBase item)
    {
        if (Find(item.OrNone()?.GetComponentBelow<CharacterController>()) is not { } dancer) return;
        dancer.ComeToRest();
        dancer.StopListening();
        _dancers.Remove(dancer);
    }

    private Dancer? Find(CharacterController? person) => _dancers.Find(dancer => dancer.Person == person);

    private void BringAllToRest()
    {
        foreach (Dancer dancer in _dancers) dancer.ComeToRest();
    }

    /// <summary>
    /// Draws the dancers in front of or behind all else on the ground, by where their feet are. The socket itself has only sorted them
    /// among each other.
    /// </summary>
    private void SortByFeet(SocketBase socket, SocketHandlerBase item)
    {
        foreach (SocketHandlerBase held in socket.Elements)
        {
            if (held.OrNone()?.GetComponent<Draggable>() is { } body)
                body.sortingGroup.SortingOrder = ComponentExtensions.GetOrderByY(body.FootY);
        }
    }

    private sealed class Dancer(CharacterController person, Draggable body)
    {
        private Tween[] _moves = [];
        private Tween? _stepInside;

        public CharacterController Person => person;

        public Draggable Body => body;

        public bool IsThere => person != null;

        /// <summary>Ends listening to touches of this person.</summary>
        public Action StopListening { get; set; } = static () => { };

        /// <summary>Begins a move. The last one ends where it is.</summary>
        public void Dance(DanceMove move, float maxDistance)
        {
            EndMoves();
            CharacterBase.SocketData hands = person.socketData;
            Transform? rightArm = hands.handRight.OrNone()?.Transform.Parent;
            Transform? leftArm = hands.handLeft.OrNone()?.Transform.Parent;
            _moves = move.PlayDanceMove(rightArm, leftArm, person, maxDistance);
        }

        public void ComeToRest()
        {
            if (!IsThere) return;
            _stepInside?.Kill(complete: true);
            EndMoves(); // before the arms and the body get their usual angles
            person.Transform.LocalAngle = 0;
            person.UnfreezeLimbs();
            person.SetHandsToDefault();
        }

        /// <summary>Moves the person up or down, until the feet are on the floor.</summary>
        public void StepInside(Bounds floor)
        {
            float feetY = body.FootY;
            float floorY = Math.Clamp(feetY, floor.Min.Y, floor.Max.Y);
            body.sortingGroup.SortingOrder = ComponentExtensions.GetOrderByY(floorY);
            bool isInside = feetY == floorY; // Clamp has changed nothing
            if (isInside) return;
            _stepInside = body.Transform.TweenY(body.Transform.Y + floorY - feetY, SECONDS_TO_STEP_INSIDE).Eased(Ease.OutBounce);
        }

        private void EndMoves()
        {
            foreach (Tween move in _moves) move.Kill();
        }
    }
}
