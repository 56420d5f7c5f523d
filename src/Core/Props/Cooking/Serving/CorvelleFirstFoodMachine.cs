using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A food machine with a lever. A tap on the lever slides the dish from the machine's window out onto a tray, while the dish that was there
/// falls off the tray's end.
/// </summary>
public class CorvelleFirstFoodMachine : Prop
{
    private const float FRAME_SECONDS = 0.1f; // for which each picture of the bulbs and of the conveyor is seen
    private const float SLIDE_SECONDS = 0.95f;
    private const float DISTANCE_OVER_EDGE = 0.5f; // units beyond the tray's end, where a dish drops

    public Transform leverParent = null!; // see Window
    public List<Sprite> bulbSprites = []; // the first shows the bulbs that are off
    public List<Sprite> conveyorSprites = [];
    public SpriteRenderer bulbSR = null!;
    public SpriteRenderer conveyorSR = null!;
    public Transform lever = null!;
    public Clickable clickable = null!; // takes the taps on the lever
    public bool isOn; // from a tap on the lever until Stop is called
    public Socket here = null!; // the tray; dishes begin to slide at this socket
    public AudioClip? loopSound;
    public AudioClip? dingSound;
    public float xOffset = 1.8f; // units that a dish slides to the tray's end

    private readonly List<(SocketHandlerBase Dish, Routine? Movement)> _slides = []; // of the dishes on the tray
    private Scrollable? _menu;
    private AudioController? _hum; // plays loopSound
    private Routine? _flashing; // plays the pictures of the bulbs
    private Routine? _conveyor; // plays the pictures of the conveyor

    /// <summary>The parent of the sockets that hold the dishes, one for each page of the menu.</summary>
    private Transform Window => leverParent;

    private Vector2 TrayEnd => here.Transform.PositionXY + new Vector2(xOffset, 0);

    /// <summary>The area in which a finger touches the lever. It is off from a tap until the lever is back.</summary>
    private BoxCollider2D Handle => lever.GetRequiredComponent<BoxCollider2D>();

    protected override void Start()
    {
        _hum = this.AllocateLoop(loopSound);
        _menu = GetComponentBelow<Scrollable>(includeInactive: true);
        foreach (Draggable dish in Window.GetComponentsBelow<Draggable>(includeInactive: true))
            dish.draggableCollider.IsEnabled = false; // only the dishes of the menu: those on the tray can be taken

        WhenTapped(clickable, PullLever);
        WhenReceived(here, Tray_OnReceived);
        WhenRemoved(here, StopSliding);
        WhenReverted(lever.GetRequiredComponent<ActionTransform>().m_transform, () => Handle.IsEnabled = true);
        foreach (Socket store in Window.GetComponentsBelow<Socket>(includeInactive: true))
            WhenReceived(store, PutBehindGlass);

        FinishSlides();

        // The lever, the bulbs and the conveyor are as they were saved, which may have been half way through a run.
        Handle.IsEnabled = !isOn;
        bulbSR.Sprite = bulbSprites[0];
        conveyorSR.Sprite = conveyorSprites[0];
        if (isOn) _flashing = StartRoutine(PlayPictures(bulbSR, bulbSprites));
    }

    /// <summary>
    /// Ends a run, so that the lever can be used again. Content must call this when the lever is back. The conveyor may have stopped
    /// earlier, when the dish had come to the tray's end.
    /// </summary>
    public void Stop()
    {
        SoundManager.GetSoundManager()?.Play(dingSound);
        StopMoving();
        isOn = false;
        Handle.IsEnabled = true;
        bulbSR.Sprite = bulbSprites[0];
    }

    /// <summary>Ends the slides that a save has cut short: the last dish is at the tray's end, and those before it drop off.</summary>
    private void FinishSlides()
    {
        List<SocketHandlerBase> dishes = [.. here.Elements.Where(dish => dish != null)];
        foreach (SocketHandlerBase dish in dishes)
        {
            dish.Transform.PositionXY = TrayEnd;
            MakeTouchable(dish);
        }
        foreach (SocketHandlerBase earlier in dishes.SkipLast(1)) DropOffTray(earlier);
    }

    private void PullLever()
    {
        if (isOn) return;
        Handle.IsEnabled = false;
        _hum.OrNone()?.Play();
        isOn = true;
        Restart(ref _flashing, PlayPictures(bulbSR, bulbSprites));
        Restart(ref _conveyor, PlayPictures(conveyorSR, conveyorSprites));
        PutChosenDishOnTray();
    }

    private void PutChosenDishOnTray()
    {
        if (_menu?.CurrentPage?.GetComponent<Socket>() is not { } store) return;
        if (store.GetComponentBelow<DraggableSocketHandler>() is not { } dish) return;
        store.TryToRemove(dish, drop: false);
        dish.SetParent(here);
        dish.SetLocalPositionAndRotation(Vector3.Zero, 0);
        MakeTouchable(dish);
        here.TryToReceive(dish); // this starts the slide
    }

    private void Tray_OnReceived(SocketHandlerBase dish)
    {
        dish.GetComponent<Rigidbody2D>()?.IsSimulated = true;
        StartSlide(dish, IE_SlideToTrayEnd(dish));
    }

    /// <summary>Ends the movements of a dish that was taken from the tray.</summary>
    private void StopSliding(SocketHandlerBase dish)
    {
        foreach ((SocketHandlerBase moved, Routine? movement) in _slides)
        {
            if (moved == dish) StopRoutine(movement);
        }
        _slides.RemoveAll(slide => slide.Dish == dish);
    }

    // A dish of the menu is behind glass, where no finger can take it.
    private static void PutBehindGlass(SocketHandlerBase dish) => dish.GetComponent<Rigidbody2D>()?.IsSimulated = false;

    /// <summary>Slides a new dish to the tray's end. The dish that is there is pushed off meanwhile.</summary>
    private IEnumerator IE_SlideToTrayEnd(SocketHandlerBase dish)
    {
        MakeTouchable(dish);
        if (here.Count > 1 && here.ElementAt(0) is { } earlier) StartSlide(earlier, IE_PushOffTray(earlier));
        yield return MoveInLine(dish, here.Transform.PositionXY, TrayEnd, SLIDE_SECONDS);
        StopMoving();
    }

    private IEnumerator IE_PushOffTray(SocketHandlerBase dish)
    {
        MakeTouchable(dish);
        yield return MoveInLine(dish, TrayEnd, TrayEnd + new Vector2(DISTANCE_OVER_EDGE, 0), SLIDE_SECONDS / 2);
        DropOffTray(dish);
    }

    private void DropOffTray(SocketHandlerBase dish)
    {
        if (here.TryToRemove(dish, drop: true)) this.TumbleAside(dish);
    }

    /// <summary>Starts a movement that ends when the dish is taken from the tray.</summary>
    private void StartSlide(SocketHandlerBase dish, IEnumerator movement) => _slides.Add((dish, StartRoutine(movement)));

    /// <summary>Stops the sound, the bulbs and the conveyor.</summary>
    private void StopMoving()
    {
        _hum.OrNone()?.Stop();
        StopRoutine(_flashing);
        StopRoutine(_conveyor);
    }

    private static void MakeTouchable(SocketHandlerBase dish) => dish.GetComponent<Draggable>()?.draggableCollider.IsEnabled = true;

    private static IEnumerator MoveInLine(SocketHandlerBase dish, Vector2 from, Vector2 to, float seconds) =>
        Progress.Over(seconds, way => dish.Transform.PositionXY = Vector2.Lerp(from, to, way));

    /// <summary>Shows pictures one after another, again and again.</summary>
    private static IEnumerator PlayPictures(SpriteRenderer shown, List<Sprite> pictures)
    {
        for (int i = 0; ; i = (i + 1) % pictures.Count)
        {
            shown.Sprite = pictures[i];
            yield return Wait.Seconds(FRAME_SECONDS);
        }
    }
}
