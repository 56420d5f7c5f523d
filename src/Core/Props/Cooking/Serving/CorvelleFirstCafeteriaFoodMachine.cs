using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>An oven with a menu: at its button it shuts, hums for a while, and opens on the chosen dish.</summary>
public class CorvelleFirstCafeteriaFoodMachine : Prop
{
    public Clickable cookButton = null!;
    public BoxCollider2D topClickable = null!; // of the oven itself, whose touch calls CloseOpenDoor
    // Of the menu's arrows.
    public CircleCollider2D leftButton = null!;
    public CircleCollider2D rightButton = null!;
    public float cookDuration; // seconds
    public Transform here = null!; // the cooked dish stands there
    public AudioClip? loopSound;
    public AudioClip? dingSound;
    public ParticleSystemEntity? psEntity; // while it cooks

    private AudioController? ac;
    private ActionSpriteAnimator asa = null!; // the door; its first picture is the shut one
    private Scrollable? scrollable;
    private Socket? socket; // the dish that was cooked last came from there
    private Work _cooking = null!;

    private Draggable? Cooked => here.GetComponentBelow<Draggable>(includeInactive: true);

    protected override void Start()
    {
        ac = this.AllocateLoop(loopSound);
        scrollable = GetComponentBelow<Scrollable>();
        asa = GetComponent<ActionSpriteAnimator>()!;
        _cooking = new Work(this, Cook, () => ac.OrNone()?.Stop());
        WhenPressed(cookButton, CookButton_onPointerDown);

        foreach (Draggable dish in GetComponentsBelow<Draggable>(includeInactive: true)) dish.draggableCollider.IsEnabled = false;
        Cooked?.draggableCollider.IsEnabled = true;
        topClickable.IsEnabled = true;
        SetButtonsAwake(true);
    }

    /// <summary>Opens the door of an empty oven.</summary>
    public void CloseOpenDoor()
    {
        if (Cooked is null) asa.Execute();
    }

    private void CookButton_onPointerDown()
    {
        if (Cooked is null) _cooking.Begin();
    }

    private IEnumerator Cook()
    {
        SetButtonsAwake(false);
        topClickable.IsEnabled = false;
        ac.OrNone()?.Play();
        psEntity.OrNone()?.Play();
        if (asa.currentIndex > 0) asa.Revert();
        yield return Wait.EndOfFrame;

        scrollable = GetComponentBelow<Scrollable>(includeInactive: true);
        scrollable?.GameObject.IsActiveSelf = true;
        yield return Wait.Seconds(cookDuration);

        ac.OrNone()?.Stop();
        SoundManager.GetSoundManager()?.Play(dingSound);
        SetButtonsAwake(true);
        if (GetComponentBelow<Scrollable>(includeInactive: true)?.CurrentPage is not { } page)
        {
            topClickable.IsEnabled = true;
            yield break;
        }
        socket = page.GetComponent<Socket>();
        if (socket?.GetComponentBelow<Draggable>(includeInactive: true) is not { } dish) yield break;

        socket.TryToRemove(dish, drop: false);
        Present(dish);
        if (asa.IsRunning) asa.ResetAnimation(updateVisualState: true); // finished early, it would shut on the dish
        asa.Execute();
        topClickable.IsEnabled = true;
    }

    private void Present(Draggable dish)
    {
        dish.SetParent(here);
        dish.SetLocalPositionAndRotation(Vector3.Zero, 0);
        dish.GameObject.Layer = LayerTable.OBJECT_INTERACTIVE;
        dish.draggableCollider.IsEnabled = true;
        dish.Rest();
        dish.draggableRigidbody2D.OrNone()?.IsSimulated = true;
    }

    private void SetButtonsAwake(bool areAwake)
    {
        foreach (Collider2D button in (ReadOnlySpan<Collider2D>)[cookButton.clickableCollider, leftButton, rightButton])
            button.IsEnabled = areAwake;
    }
}
