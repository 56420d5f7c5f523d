namespace Framework.Custom;

/// <summary>
/// A racing game in an arcade cabinet. It begins when somebody sits down in its seat, or when <see cref="ToggleGame"/> is called. Other
/// cars then come down the road on its screen, each in a random lane. The game ends when the player has crashed too often, or gets up.
/// </summary>
[Saved]
public class ArcadeCarGame : Prop
{
    private const float SECONDS_BETWEEN_CARS = 2;

    // Positions of cars are in units from the pivot of the screen.
    public CarBot[] automatedCarArray = []; // the other cars, which are used again and again
    public float[] automatedCarXStartingPositions = []; // the x of each lane
    public float automatedCarYStartingPosition; // above the visible part of the road
    public Socket characterSocket = null!; // the player's seat
    public GameObject screen = null!; // shown during a game
    public int maxNumberOfCrashes = 3; // the game ends at this one
    public bool isOn;
    public FrameworkEvent onGameStart = new();
    public FrameworkEvent onGameStop = new();

    private Routine? _traffic;

    /// <summary>How often the player has crashed in this game.</summary>
    public int CrashesNumber { get; set; }

    protected override void Start()
    {
        WhenReceived(characterSocket, _ => StartGame());
        WhenRemoved(characterSocket, _ => StopGame());
        Reset();
        if (!isOn) return;

        // The room was saved during a game. If the player still sits there, a new game begins.
        if (characterSocket.Count > 0) StartGame();
        else StopGame();
    }

    /// <summary>Ends the game, or begins one, even if nobody sits in the seat.</summary>
    public void ToggleGame()
    {
        if (isOn) StopGame();
        else StartGame();
    }

    /// <summary>Counts a crash of the player's car. The game ends at <see cref="maxNumberOfCrashes"/>.</summary>
    public void CountCrash()
    {
        CrashesNumber++;
        if (CrashesNumber >= maxNumberOfCrashes) StopGame();
    }

    public void ResetCrashedNumber() => CrashesNumber = 0;

    /// <summary>Makes the player get out of the seat, which ends the game.</summary>
    public void DiscardCharactersOnGameHide() => characterSocket.TryToRemoveAll(drop: true, supressWarnings: true);

    /// <summary>Returns the point above the road at which the next car starts, in a random lane.</summary>
    public Vector3 GetPositionToGenerateNewCar()
    {
        float laneX = automatedCarXStartingPositions[Chance.Range(0, automatedCarXStartingPositions.Length)];
        return new Vector3(laneX, automatedCarYStartingPosition, 0);
    }

    private void StartGame()
    {
        Reset(); // a game may be on already
        isOn = true;
        screen.IsActiveSelf = true;
        _traffic = StartRoutine(IE_SendCars());
        onGameStart?.Invoke();
    }

    private void StopGame()
    {
        isOn = false;
        Reset();
        onGameStop?.Invoke();
    }

    /// <summary>Darkens the screen, forgets the crashes, and puts all other cars back above the road.</summary>
    private void Reset()
    {
        StopRoutine(_traffic);
        screen.IsActiveSelf = false;
        ResetCrashedNumber();
        foreach (CarBot car in automatedCarArray)
        {
            car.ResetCar();
            car.Transform.LocalY = automatedCarYStartingPosition;
        }
    }

    private IEnumerator IE_SendCars()
    {
        while (true)
        {
            CarBot[] waiting = Array.FindAll(automatedCarArray, car => !car.IsUsed);
            if (waiting.Length > 0)
            {
                CarBot car = waiting[Chance.Range(0, waiting.Length)];
                car.Transform.LocalPosition = GetPositionToGenerateNewCar();
                car.StartCar();
            }
            yield return Wait.Seconds(SECONDS_BETWEEN_CARS);
        }
    }
}
