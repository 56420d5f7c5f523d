namespace Framework.Custom;

/// <summary>A racing game that runs while somebody sits at it: cars come down the road in any lane, until so many crashes.</summary>
[Saved]
public class ArcadeCarGame : Prop
{
    private const float NEXT_CAR_AFTER = 2; // seconds

    public CarBot[] automatedCarArray = [];
    public float[] automatedCarXStartingPositions = []; // the lanes
    public float automatedCarYStartingPosition;
    public Socket characterSocket = null!;
    public GameObject screen = null!; // shown while it runs
    public int maxNumberOfCrashes = 3;
    public bool isOn;
    public FrameworkEvent onGameStart = new();
    public FrameworkEvent onGameStop = new();

    private Vector3 positionToGenerateNewCar;
    private Routine? _traffic;

    public int CrashesNumber
    {
        get;
        set
        {
            field = value;
            if (value == maxNumberOfCrashes) StopGame();
        }
    }

    protected override void Start()
    {
        WhenReceived(characterSocket, _ => StartGame());
        WhenRemoved(characterSocket, _ => StopGame());
        Reset();
        if (isOn && characterSocket.Count > 0) StartGame();
        else if (isOn) StopGame();
    }

    public void ToggleGame()
    {
        if (isOn) StopGame();
        else StartGame();
    }

    public void ResetCrashedNumber() => CrashesNumber = 0;

    /// <summary>Whoever sits there gets out.</summary>
    public void DiscardCharactersOnGameHide() => characterSocket.TryToRemoveAll(drop: true, supressErrors: true);

    /// <summary>Above the road, in a lane drawn anew.</summary>
    public Vector3 GetPositionToGenerateNewCar()
    {
        float lane = automatedCarXStartingPositions[Chance.Range(0, automatedCarXStartingPositions.Length)];
        return positionToGenerateNewCar = new Vector3(lane, automatedCarYStartingPosition, positionToGenerateNewCar.Z);
    }

    private void StartGame()
    {
        Reset();
        isOn = screen.IsActiveSelf = true;
        _traffic = StartRoutine(IE_SendCars());
        onGameStart?.Invoke();
    }

    private void StopGame()
    {
        isOn = false;
        Reset();
        onGameStop?.Invoke();
    }

    private void Reset()
    {
        StopRoutine(_traffic);
        screen.IsActiveSelf = false;
        CrashesNumber = 0;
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
            CarBot[] free = Array.FindAll(automatedCarArray, car => !car.IsUsed);
            if (free.Length > 0) // or the road is full enough
            {
                CarBot car = free[Chance.Range(0, free.Length)];
                car.Transform.LocalPosition = GetPositionToGenerateNewCar();
                car.StartCar();
            }
            yield return Wait.Seconds(NEXT_CAR_AFTER);
        }
    }
}
