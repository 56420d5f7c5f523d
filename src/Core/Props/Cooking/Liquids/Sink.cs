namespace Framework.Extensions;

/// <summary>A tap over a basin: the water fills what stands below, and then the basin, which drains once the tap is off.</summary>
[Saved]
public class Sink : Prop
{
    private const int ABOVE_ITS_SOCKET = -99;

    public Clickable? tapClickable;
    public Socket? dishSocket;
    public int psDefaultSortingOrder = ABOVE_ITS_SOCKET;
    public ParticleSystemEntity? psEntity; // the water; it has a sorting group
    public Color color;
    public bool isOn;
    public float sinkFillingSpeed; // units a second
    public float dishFillingSpeed; // units a second
    public LiquidItem? dishLiquidItem;
    public AudioClip? withoutCupPouringSound;
    public AudioClip? withCupPouringSound;
    public FrameworkEvent BeginPouring = new();
    public FrameworkEvent EndPouring = new();
    public float startToEmptyDelay; // seconds
    public float sinkEmptyingMultiplier = 1;

    private LiquidItem? _basin;
    private VesselStream? _stream;
    private AudioController? _voice;
    private Routine? _fillingDish;
    private Routine? _changingBasin;

    public event Action? OnBeginPouring;
    public event Action? OnEndPouring;

    private int StreamOrder => psDefaultSortingOrder != ABOVE_ITS_SOCKET
        ? psDefaultSortingOrder
        : (dishSocket.OrNone()?.zone.OrNone()?.sortingGroup.OrNone()?.SortingOrder ?? 0) + 1;

    protected override void Start()
    {
        _basin = GetComponent<LiquidItem>();
        if (psEntity != null) _stream = new VesselStream(psEntity);
        _voice = this.AllocateLoop(withoutCupPouringSound);

        WhenTapped(tapClickable, () =>
        {
            if (isOn) StopSink();
            else StartSink();
        });
        WhenReceived(dishSocket, ReceiveDish);
        WhenRemoved(dishSocket, RemoveDish);
        BeforeSave(BringStreamBack); // the dish may be carried off to another room
        WhenGone(BringStreamBack);

        if (isOn) StartSink();
        else ChangeBasin(fills: false); // left while it drained
    }

    public void StartSink()
    {
        EventPair.Raise(BeginPouring, OnBeginPouring);
        isOn = true;
        PlaySound();
        _stream?.Play();
        if (dishLiquidItem == null) ChangeBasin(fills: true);
        else FillDish();
    }

    public void StopSink()
    {
        EventPair.Raise(EndPouring, OnEndPouring);
        isOn = false;
        _voice.OrNone()?.Stop();
        _stream?.Stop();
        StopFillingDish();
        ChangeBasin(fills: false);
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
        ChangeBasin(fills: true);
    }

    private void FillDish()
    {
        if (!isOn || dishLiquidItem == null) return;
        StopRoutine(_changingBasin);
        Restart(ref _fillingDish, IE_FillDish(dishLiquidItem));
    }

    private IEnumerator IE_FillDish(LiquidItem dish)
    {
        ChangeBasin(fills: false);
        do
        {
            _stream?.MoveInto(dish, onlyIfSeen: true); // again, after a save has brought it back
            yield return null;
        }
        while (dish != null && !Maths.Approximately(dish.ChangeAmount(dishFillingSpeed, color), 0));
        ChangeBasin(fills: true);
    }

    private void ChangeBasin(bool fills)
    {
        if (_basin != null) Restart(ref _changingBasin, IE_ChangeBasin(_basin, fills));
    }

    private IEnumerator IE_ChangeBasin(LiquidItem basin, bool fills)
    {
        if (!fills) yield return Wait.Seconds(startToEmptyDelay);
        float rate = fills ? sinkFillingSpeed : -sinkFillingSpeed * sinkEmptyingMultiplier;
        while (!Maths.Approximately(basin.ChangeAmount(rate, color), 0) || fills)
        {
            yield return null;
            if (fills) basin.StopAutoChange(); // what was poured in runs off only once the tap is off
        }
    }

    private void PlaySound()
    {
        if (_voice.OrNone() is not { } voice) return;
        bool isOverCup = dishLiquidItem != null && withCupPouringSound != null;
        voice.Play(isOverCup ? withCupPouringSound : withoutCupPouringSound);
    }

    private void BringStreamBack() => _stream?.MoveBack(StreamOrder);
}
