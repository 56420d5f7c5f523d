using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A machine with a lever. Pulled, it lights up and slides the dish in its window out onto a tray, from whose end the one
/// before falls off.
/// </summary>
public class CorvelleFirstFoodMachine : Prop
{
    private const float FRAME = 0.1f; // seconds
    private const float SLIDES_FOR = 0.95f; // seconds
    private const float OVER_THE_EDGE = 0.5f; // units

    public Transform leverParent = null!; // the sockets below it hold the dishes, one for each page of the menu
    public List<Sprite> bulbSprites = []; // the first is for bulbs that are off
    public List<Sprite> conveyorSprites = [];
    public SpriteRenderer bulbSR = null!;
    public SpriteRenderer conveyorSR = null!;
    public Transform lever = null!;
    public Clickable clickable = null!; // of the lever
    public bool isOn;
    public Socket here = null!; // dishes begin to slide there
    public AudioClip? loopSound;
    public AudioClip? dingSound;
    public float xOffset = 1.8f; // units that they slide

    private readonly List<(SocketHandlerBase Item, Routine? Way)> _slides = [];
    private Scrollable? scrollable;
    private AudioController? ac;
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
            dish.draggableCollider.IsEnabled = false; // but not what a child has put on the tray

        WhenTapped(clickable, Clickable_onPointerTap);
        WhenReceived(here, Here_onReceivedHandlerBase);
        WhenRemoved(here, Here_onRemoveddHandlerBase);
        actionTransform = lever.GetRequiredComponent<ActionTransform>();
        WhenReverted(actionTransform.m_transform, ActionTransform_ReverdEnd);
        foreach (Socket store in leverParent.GetComponentsBelow<Socket>(includeInactive: true))
            WhenReceived(store, Sk_onReceivedHandlerBase);

        ClearTray();

        // Its parts come back as they were saved, while it starts afresh.
        Handle.IsEnabled = !isOn;
        bulbSR.Sprite = bulbSprites[0];
        conveyorSR.Sprite = conveyorSprites[0];
        if (isOn) _light = StartRoutine(LightBulb());
    }

    /// <summary>The machine is ready again. For what ends a run, such as the lever's return.</summary>
    public void Stop()
    {
        SoundManager.GetSoundManager()?.Play(dingSound);
        StopMoving();
        isOn = false;
        Handle.IsEnabled = true;
        bulbSR.Sprite = bulbSprites[0];
    }

    // Left in mid-slide, dishes are on the tray as if they had arrived.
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
        List<Routine?> ended = [.. _slides.Where(slide => slide.Item == dish).Select(slide => slide.Way)];
        _slides.RemoveAll(slide => slide.Item == dish);
        foreach (Routine? way in ended) StopRoutine(way);
    }

    // Behind glass, no finger takes it.
    private void Sk_onReceivedHandlerBase(SocketHandlerBase dish) => dish.GetComponent<Rigidbody2D>()?.IsSimulated = false;

    private void ActionTransform_ReverdEnd() => Handle.IsEnabled = true;

    private IEnumerator LightBulb() => PlayPictures(bulbSR, bulbSprites);

    private IEnumerator StartConveyor() => PlayPictures(conveyorSR, conveyorSprites);

    private IEnumerator MoveItem(SocketHandlerBase dish)
    {
        SetDraggable(dish);
        if (here.Count > 1 && here.ElementAt(0) is { } earlier) Slide(earlier, DiscardLastItem(earlier));
        yield return MoveInLine(dish, here.Transform.PositionXY, TrayEnd, SLIDES_FOR);
        StopMoving();
    }

    private IEnumerator DiscardLastItem(SocketHandlerBase dish)
    {
        SetDraggable(dish);
        yield return MoveInLine(dish, TrayEnd, TrayEnd + new Vector2(OVER_THE_EDGE, 0), SLIDES_FOR / 2);
        DropOffTray(dish);
    }

    private void DropOffTray(SocketHandlerBase dish)
    {
        if (here.TryToRemove(dish, drop: true)) this.TumbleAside(dish);
    }

    private void Slide(SocketHandlerBase dish, IEnumerator way) => _slides.Add((dish, StartRoutine(way)));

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
            yield return Wait.Seconds(FRAME);
        }
    }
}
