namespace Framework.Extensions;

/// <summary>
/// A tap over a basin. Its water first fills the vessel that stands below it, here called the dish. Once the dish is full, or if there is
/// none, the water fills the basin. The basin drains while no water runs into it.
/// </summary>
[Saved]
public class Sink : Prop
{
    private const int JUST_BEFORE_DISH = -99; // stands for the sorting order just in front of the place for the dish

    public Clickable? tapClickable;
    public Socket? dishSocket; // takes the dish

    public int psDefaultSortingOrder = JUST_BEFORE_DISH; // see OrderAtTap

    public ParticleSystemEntity? psEntity; // the water; its object needs a sorting group, so that it can be drawn inside a dish
    public Color color; // of the water
    public bool isOn; // the tap runs
    public float sinkFillingSpeed; // units a second
    public float dishFillingSpeed; // units a second
    public LiquidItem? dishLiquidItem; // the dish; null if there is none, or if the thing below the tap holds no water
    public AudioClip? withoutCupPouringSound;
    public AudioClip? withCupPouringSound;
    public FrameworkEvent BeginPouring = new(); // content listens to this and the next event, and components to the C# events below
    public FrameworkEvent EndPouring = new();
    public float startToEmptyDelay; // seconds from when no more water runs into the basin until it drains
    public float sinkEmptyingMultiplier = 1; // how many times faster the basin drains than it fills

    private LiquidItem? _basin;
    private VesselStream? _stream; // the water; a part of the dish while it runs into that
    private AudioController? _sound;
    private Routine? _fillingDish;
    private Routine? _changingBasin; // fills or drains the basin: each of the two ends the other

    public event Action? OnBeginPouring;
    public event Action? OnEndPouring;

    /// <summary>The sorting order of the water while it isn't a part of the dish.</summary>
    private int OrderAtTap
    {
        get
        {
            if (psDefaultSortingOrder != JUST_BEFORE_DISH) return psDefaultSortingOrder;
            int orderOfDish = dishSocket.OrNone()?.zone.OrNone()?.sortingGroup.OrNone()?.SortingOrder ?? 0;
            return orderOfDish + 1;
        }
    }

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

        if (isOn) StartSink(); // the room was left while the tap ran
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

    /// <summary>Fills the dish, which then runs over into the basin.</summary>
    private IEnumerator IE_FillDish(LiquidItem dish)
    {
        DrainBasin(); // until the dish is full, no water gets into the basin
        while (true)
        {
            _stream?.MoveInto(dish, onlyIfSeen: true); // in every frame, since each save brings the stream back to the tap
            yield return null;
            if (dish == null || !TryToChange(dish, dishFillingSpeed)) break; // the dish was destroyed, or is full
        }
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
            basin.StopAutoChange(); // content drains the basin after something was poured in, but this has to wait until the tap is off
        }
    }

    private IEnumerator IE_DrainBasin(LiquidItem basin)
    {
        yield return Wait.Seconds(startToEmptyDelay);
        float rate = -sinkFillingSpeed * sinkEmptyingMultiplier;
        while (TryToChange(basin, rate)) yield return null; // until the basin is empty
    }

    /// <summary>Lets water run into a vessel for one frame, or out of it.</summary>
    /// <param name="rate">Units a second; negative to empty the vessel.</param>
    /// <returns>False if the vessel was full or empty already.</returns>
    private bool TryToChange(LiquidItem vessel, float rate)
    {
        float change = vessel.ChangeAmount(rate, color);
        return !Maths.Approximately(change, 0);
    }

    private void PlaySound()
    {
        if (_sound.OrNone() is not { } sound) return;
        bool isOverDish = dishLiquidItem != null && withCupPouringSound != null;
        sound.Play(isOverDish ? withCupPouringSound : withoutCupPouringSound);
    }

    /// <summary>Makes the stream a part of the tap again, if it is a part of the dish.</summary>
    private void BringStreamBack() => _stream?.MoveBack(OrderAtTap);
}
