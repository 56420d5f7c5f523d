namespace Framework.Extensions;

/// <summary>
/// A tap over a basin. Its water first fills the vessel that stands below it, here called the dish, and then the basin. The basin drains
/// once the tap is off.
/// </summary>
[Saved]
public class Sink : Prop
{
    private const int BEFORE_DISH_SOCKET = -99; // stands for the order that is just before that of the dish's socket

    public Clickable? tapClickable;
    public Socket? dishSocket;
    public int psDefaultSortingOrder = BEFORE_DISH_SOCKET;
    public ParticleSystemEntity? psEntity; // the water; it needs a sorting group
    public Color color;
    public bool isOn; // the tap runs
    public float sinkFillingSpeed; // units a second
    public float dishFillingSpeed; // units a second
    public LiquidItem? dishLiquidItem;
    public AudioClip? withoutCupPouringSound;
    public AudioClip? withCupPouringSound;
    public FrameworkEvent BeginPouring = new();
    public FrameworkEvent EndPouring = new();
    public float startToEmptyDelay; // seconds from when the tap is off until the basin drains
    public float sinkEmptyingMultiplier = 1; // how many times faster the basin drains than it fills

    private LiquidItem? _basin;
    private VesselStream? _stream;
    private AudioController? _sound;
    private Routine? _fillingDish;
    private Routine? _changingBasin;

    public event Action? OnBeginPouring;
    public event Action? OnEndPouring;

    private int StreamOrder => psDefaultSortingOrder != BEFORE_DISH_SOCKET
        ? psDefaultSortingOrder
        : (dishSocket.OrNone()?.zone.OrNone()?.sortingGroup.OrNone()?.SortingOrder ?? 0) + 1;

    protected override void Start()
    {
        _basin = GetComponent<LiquidItem>();
        if (psEntity != null) _stream = new VesselStream(psEntity);
        _sound = this.AllocateLoop(withoutCupPouringSound);

        WhenTapped(tapClickable, () =>
        {
            if (isOn) StopSink();
            else StartSink();
        });
        WhenReceived(dishSocket, ReceiveDish);
        WhenRemoved(dishSocket, RemoveDish);
        BeforeSave(BringStreamBack); // the stream is a part of the dish, which may be carried to another room
        WhenGone(BringStreamBack);

        if (isOn) StartSink();
        else DrainBasin(); // the room may have been left while the basin drained
    }

    public void StartSink()
    {
        EventPair.Raise(BeginPouring, OnBeginPouring);
        isOn = true;
        PlaySound();
        _stream?.Play();
        if (dishLiquidItem == null) FillBasin();
        else FillDish();
    }

    public void StopSink()
    {
        EventPair.Raise(EndPouring, OnEndPouring);
        isOn = false;
        _sound.OrNone()?.Stop();
        _stream?.Stop();
        StopFillingDish();
        DrainBasin();
    }

    public void StopFillingDish() => StopRoutine(_fillingDish);

    private void ReceiveDish(SocketHandlerBase item)
    {
        dishLiquidItem = item.GetComponent<LiquidItem>();
        if (isOn) PlaySound();
        if (dishLiquidItem is null) return;
        _stream?.MoveInto(dishLiquidItem, onlyIfSeen: true);
        FillDish();
    }

    private void RemoveDish(SocketHandlerBase item)
    {
        BringStreamBack();
        dishLiquidItem = null;
        if (!isOn) return;
        PlaySound();
        StopFillingDish();
        FillBasin();
    }

    private void FillDish()
    {
        if (!isOn || dishLiquidItem == null) return;
        StopRoutine(_changingBasin);
        Restart(ref _fillingDish, IE_FillDish(dishLiquidItem));
    }

    private IEnumerator IE_FillDish(LiquidItem dish)
    {
        DrainBasin();
        do
        {
            _stream?.MoveInto(dish, onlyIfSeen: true); // in every frame, since each save brings the stream back to the tap
            yield return null;
        }
        while (dish != null && !Maths.Approximately(dish.ChangeAmount(dishFillingSpeed, color), 0));
        FillBasin();
    }

    private void FillBasin()
    {
        if (_basin != null) Restart(ref _changingBasin, IE_FillBasin(_basin));
    }

    private void DrainBasin()
    {
        if (_basin != null) Restart(ref _changingBasin, IE_DrainBasin(_basin));
    }

    private IEnumerator IE_FillBasin(LiquidItem basin)
    {
        while (true)
        {
            basin.ChangeAmount(sinkFillingSpeed, color);
            yield return null;
            basin.StopAutoChange(); // the basin also drains by itself after something was poured in, but not while the tap runs
        }
    }

    private IEnumerator IE_DrainBasin(LiquidItem basin)
    {
        yield return Wait.Seconds(startToEmptyDelay);
        float rate = -sinkFillingSpeed * sinkEmptyingMultiplier;
        while (!Maths.Approximately(basin.ChangeAmount(rate, color), 0)) yield return null;
    }

    private void PlaySound()
    {
        if (_sound.OrNone() is not { } sound) return;
        bool isOverCup = dishLiquidItem != null && withCupPouringSound != null;
        sound.Play(isOverCup ? withCupPouringSound : withoutCupPouringSound);
    }

    private void BringStreamBack() => _stream?.MoveBack(StreamOrder);
}
