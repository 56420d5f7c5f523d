namespace Framework.Extensions;

/// <summary>
/// A tap over a basin. Its water first fills the vessel that stands below it, here called the dish. Once the dish is full, or if there is
/// none, the water fills the basin. The basin drains while no water runs into it.
/// </summary>
[Saved]
public class Sink : Prop
{
    private const int BEFORE_DISH = -99; // for psDefaultSortingOrder

    public Clickable? tapClickable;
    public Socket? dishSocket; // takes the dish
    public int psDefaultSortingOrder = BEFORE_DISH; // the order of the water; -99 draws it just in front of the place for the dish
    public ParticleSystemEntity? psEntity; // the water; it needs a sorting group
    public Color color; // of the water
    public bool isOn; // the tap runs
    public float sinkFillingSpeed; // units a second
    public float dishFillingSpeed; // units a second
    public LiquidItem? dishLiquidItem; // the dish; null also for a thing below the tap that holds no water
    public AudioClip? withoutCupPouringSound;
    public AudioClip? withCupPouringSound;
    public FrameworkEvent BeginPouring = new();
    public FrameworkEvent EndPouring = new();
    public float startToEmptyDelay; // seconds from when no more water runs into the basin until it drains
    public float sinkEmptyingMultiplier = 1; // how many times faster the basin drains than it fills

    private LiquidItem? _basin;
    private VesselStream? _stream; // the water; a part of the dish while it runs into that
    private AudioController? _sound;
    private Routine? _fillingDish;
    private Routine? _changingBasin; // fills or drains the basin

    public event Action? OnBeginPouring;
    public event Action? OnEndPouring;

    protected override void Start()
    {
        _basin = GetComponent<LiquidItem>();
        if (psEntity != null) _stream = new VesselStream(psEntity);
        _sound = this.AllocateLoop(withoutCupPouringSound);

        WhenTapped(tapClickable, ToggleTap);
        WhenReceived(dishSocket, ReceiveDish);
        WhenRemoved(dishSocket, _ => RemoveDish());
        BeforeSave(BringStreamBack); // the stream is a part of the dish, which may be carried to another room
        WhenGone(BringStreamBack);

        if (isOn) StartSink();
        else DrainBasin(); // the room may have been left while the basin drained
    }

    /// <summary>Turns the tap on.</summary>
    public void StartSink()
    {
        EventPair.Raise(BeginPouring, OnBeginPouring);
        isOn = true;
        PlaySound();
        _stream?.Play();
        if (dishLiquidItem == null) FillBasin();
        else FillDish(dishLiquidItem);
    }

    /// <summary>Turns the tap off. The basin drains.</summary>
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

    private void ToggleTap()
    {
        if (isOn) StopSink();
        else StartSink();
    }

    private void ReceiveDish(SocketHandlerBase item)
    {
        dishLiquidItem = item.GetComponent<LiquidItem>();
        if (isOn) PlaySound();
        if (dishLiquidItem is null) return;
        _stream?.MoveInto(dishLiquidItem, onlyIfSeen: true);
        if (isOn) FillDish(dishLiquidItem);
    }

    private void RemoveDish()
    {
        BringStreamBack();
        dishLiquidItem = null;
        if (!isOn) return;
        PlaySound();
        StopFillingDish();
        FillBasin();
    }

    private void FillDish(LiquidItem dish) => Restart(ref _fillingDish, IE_FillDish(dish));

    private IEnumerator IE_FillDish(LiquidItem dish)
    {
        DrainBasin(); // no water gets there before the dish is full
        do
        {
            _stream?.MoveInto(dish, onlyIfSeen: true); // in every frame, since each save brings the stream back to the tap
            yield return null;
        }
        while (dish != null && !Maths.Approximately(dish.ChangeAmount(dishFillingSpeed, color), 0));
        FillBasin();
    }

    /// <summary>Lets water run into the basin until <see cref="DrainBasin"/> is called. A full basin just stays full.</summary>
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
            basin.StopAutoChange(); // after something was poured in, the basin drains by itself, but it must not while the tap runs
        }
    }

    private IEnumerator IE_DrainBasin(LiquidItem basin)
    {
        yield return Wait.Seconds(startToEmptyDelay);
        float rate = -sinkFillingSpeed * sinkEmptyingMultiplier;
        while (!Maths.Approximately(basin.ChangeAmount(rate, color), 0)) yield return null; // until the basin is empty
    }

    private void PlaySound()
    {
        if (_sound.OrNone() is not { } sound) return;
        bool isOverCup = dishLiquidItem != null && withCupPouringSound != null;
        sound.Play(isOverCup ? withCupPouringSound : withoutCupPouringSound);
    }

    /// <summary>Makes the stream a part of the tap again, if it is a part of the dish.</summary>
    private void BringStreamBack()
    {
        int orderOfDish = dishSocket.OrNone()?.zone.OrNone()?.sortingGroup.OrNone()?.SortingOrder ?? 0;
        _stream?.MoveBack(psDefaultSortingOrder == BEFORE_DISH ? orderOfDish + 1 : psDefaultSortingOrder);
    }
}
