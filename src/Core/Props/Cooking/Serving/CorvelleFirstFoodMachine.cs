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

    public Transform leverParent = null!; // the parent of the sockets that hold the dishes, one for each page of the menu
    public List<Sprite> bulbSprites = []; // the first shows the bulbs that are off
    public List<Sprite> conveyorSprites = [];
    public SpriteRenderer bulbSR = null!;
    public SpriteRenderer conveyorSR = null!;
    public Transform lever = null!;
    public Clickable clickable = null!; // the touch area of the lever
    public bool isOn;
    public Socket here = null!; // the tray; dishes begin to slide at this socket
    public AudioClip? loopSound;
    public AudioClip? dingSound;
    public float xOffset = 1.8f; // units that a dish slides to the tray's end

    private readonly List<(SocketHandlerBase Dish, Routine? Slide)> _slides = [];
    private Scrollable? scrollable;
    private AudioController? ac; // plays loopSound
    private ActionTransform actionTransform = null!;
    private Routine? _light;
    private Routine? _conveyor;

    private Vector2 TrayEnd => here.Transform.PositionXY + new Vector2(xOffset, 0);

    private BoxCollider2D Handle => lever.GetRequiredComponent<BoxCollider2D>();

    protected override void Start()
    {
        ac = this.AllocateLoop(loopSound);
        scrollable = GetComponentBelow<Scrollable>(includeInactive: true);
        foreach (Draggable dish in leverParent.GetComponentsBelow<Draggable>(includeInactive: true))
            dish.draggableCollider.IsEnabled = false; // only the dishes of the menu: those on the tray can be taken

        WhenTapped(clickable, Clickable_onPointerTap);
        WhenReceived(here, Here_onReceivedHandlerBase);
        WhenRemoved(here, Here_onRemoveddHandlerBase);
        actionTransform = lever.GetRequiredComponent<ActionTransform>();
        WhenReverted(actionTransform.m_transform, ActionTransform_ReverdEnd);
        foreach (Socket store in leverParent.GetComponentsBelow<Socket>(includeInactive: true))
            WhenReceived(store, Sk_onReceivedHandlerBase);

        ClearTray();

        // The lever, the bulbs and the conveyor are as they were saved, which may have been half way through a run.
        Handle.IsEnabled = !isOn;
        bulbSR.Sprite = bulbSprites[0];
        conveyorSR.Sprite = conveyorSprites[0];
        if (isOn) _light = StartRoutine(LightBulb());
    }

    /// <summary>Ends a run, so that the lever can be used again. Content calls this, for example when the lever is back.</summary>
    public void Stop()
    {
        SoundManager.GetSoundManager()?.Play(dingSound);
        StopMoving();
        isOn = false;
        Handle.IsEnabled = true;
        bulbSR.Sprite = bulbSprites[0];
    }

    /// <summary>Ends the slides that a save has cut short: the last dish is at the tray's end, and those before it drop off.</summary>
    private void ClearTray()
    {
        List<SocketHandlerBase> dishes = [.. here.Elements.Where(dish => dish != null)];
        foreach (SocketHandlerBase dish in dishes)
        {
            dish.Transform.PositionXY = TrayEnd;
            SetDraggable(dish);
        }
        foreach (SocketHandlerBase earlier in dishes.SkipLast(1)) DropOffTray(earlier);
    }

    private void Clickable_onPointerTap()
    {
        if (isOn) return;
        Handle.IsEnabled = false;
        ac.OrNone()?.Play();
        isOn = true;
        Restart(ref _light, LightBulb());
        Restart(ref _conveyor, StartConveyor());
        PutChosenDishOnTray();
    }

    private void PutChosenDishOnTray()
    {
        if (scrollable?.CurrentPage?.GetComponent<Socket>() is not { } store) return;
        if (store.GetComponentBelow<DraggableSocketHandler>() is not { } dish) return;
        store.TryToRemove(dish, drop: false);
        dish.SetParent(here);
        dish.SetLocalPositionAndRotation(Vector3.Zero, 0);
        SetDraggable(dish);
        here.TryToReceive(dish);
    }

    private void Here_onReceivedHandlerBase(SocketHandlerBase dish)
    {
        dish.GetComponent<Rigidbody2D>()?.IsSimulated = true;
        Slide(dish, MoveItem(dish));
    }

    private void Here_onRemoveddHandlerBase(SocketHandlerBase dish)
    {
        List<Routine?> ended = [.. _slides.Where(each => each.Dish == dish).Select(each => each.Slide)];
        _slides.RemoveAll(each => each.Dish == dish);
        foreach (Routine? slide in ended) StopRoutine(slide);
    }

    // A dish of the menu is behind glass, where no finger can take it.
    private void Sk_onReceivedHandlerBase(SocketHandlerBase dish) => dish.GetComponent<Rigidbody2D>()?.IsSimulated = false;

    private void ActionTransform_ReverdEnd() => Handle.IsEnabled = true;

    private IEnumerator LightBulb() => PlayPictures(bulbSR, bulbSprites);

    private IEnumerator StartConveyor() => PlayPictures(conveyorSR, conveyorSprites);

    private IEnumerator MoveItem(SocketHandlerBase dish)
    {
        SetDraggable(dish);
        if (here.Count > 1 && here.ElementAt(0) is { } earlier) Slide(earlier, DiscardLastItem(earlier));
        yield return MoveInLine(dish, here.Transform.PositionXY, TrayEnd, SLIDE_SECONDS);
        StopMoving();
    }

    private IEnumerator DiscardLastItem(SocketHandlerBase dish)
    {
        SetDraggable(dish);
        yield return MoveInLine(dish, TrayEnd, TrayEnd + new Vector2(DISTANCE_OVER_EDGE, 0), SLIDE_SECONDS / 2);
        DropOffTray(dish);
    }

    private void DropOffTray(SocketHandlerBase dish)
    {
        if (here.TryToRemove(dish, drop: true)) this.TumbleAside(dish);
    }

    /// <summary>Starts a movement that ends when the dish is taken from the tray.</summary>
    private void Slide(SocketHandlerBase dish, IEnumerator movement) => _slides.Add((dish, StartRoutine(movement)));

    private void StopMoving()
    {
        ac.OrNone()?.Stop();
        StopRoutine(_light);
        StopRoutine(_conveyor);
    }

    private static void SetDraggable(SocketHandlerBase dish) =>
        dish.GetComponent<Draggable>()?.draggableCollider.IsEnabled = true;

    private static IEnumerator MoveInLine(SocketHandlerBase dish, Vector2 from, Vector2 to, float seconds) =>
        Progress.Over(seconds, way => dish.Transform.PositionXY = Vector2.Lerp(from, to, way));

    private static IEnumerator PlayPictures(SpriteRenderer shown, List<Sprite> pictures)
    {
        for (int i = 0; ; i = (i + 1) % pictures.Count)
        {
            shown.Sprite = pictures[i];
            yield return Wait.Seconds(FRAME_SECONDS);
        }
    }
}
