using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>An oven with a menu. After a press on its button it shuts, hums for a while, and opens with the chosen dish inside.</summary>
public class CorvelleFirstCafeteriaFoodMachine : Prop
{
    public Clickable cookButton = null!;
    public BoxCollider2D topClickable = null!; // the touch area of the oven; a touch there calls CloseOpenDoor
    public CircleCollider2D leftButton = null!; // the touch area of the menu's left arrow
    public CircleCollider2D rightButton = null!; // and that of the right one
    public float cookDuration; // seconds
    public Transform here = null!; // the place of the cooked dish
    public AudioClip? loopSound; // heard while the oven cooks
    public AudioClip? dingSound;
    public ParticleSystemEntity? psEntity; // seen while the oven cooks

    private AudioController? ac; // plays loopSound
    private ActionSpriteAnimator asa = null!; // the door; its first picture is the shut one
    private Scrollable? scrollable; // the menu
    private Socket? socket; // the page of the menu from which the last dish came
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
        bool isDoorOpen = asa.currentIndex > 0;
        if (isDoorOpen) asa.Revert();
        yield return Wait.EndOfFrame;

        scrollable = GetComponentBelow<Scrollable>(includeInactive: true);
        scrollable?.GameObject.IsActiveSelf = true;
        yield return Wait.Seconds(cookDuration);

        ac.OrNone()?.Stop();
        SoundManager.GetSoundManager()?.Play(dingSound);
        SetButtonsAwake(true);
        ServeChosenDish();
    }

    /// <summary>Takes the chosen dish off the menu, and opens the door with the dish inside.</summary>
    private void ServeChosenDish()
    {
        if (GetComponentBelow<Scrollable>(includeInactive: true)?.CurrentPage is not { } page)
        {
            topClickable.IsEnabled = true;
            return;
        }
        socket = page.GetComponent<Socket>();
        if (socket?.GetComponentBelow<Draggable>(includeInactive: true) is not { } dish) return;

        socket.TryToRemove(dish, drop: false);
        PutIntoOven(dish);
        if (asa.IsRunning) asa.ResetAnimation(updateVisualState: true); // a save ends the cooking early, while the door still shuts
        asa.Execute();
        topClickable.IsEnabled = true;
    }

    private void PutIntoOven(Draggable dish)
    {
        dish.SetParent(here);
        dish.SetLocalPositionAndRotation(Vector3.Zero, 0);
        dish.GameObject.Layer = LayerTable.OBJECT_INTERACTIVE;
        dish.draggableCollider.IsEnabled = true;
        dish.Rest();
        dish.draggableRigidbody2D.OrNone()?.IsSimulated = true;
    }

    /// <summary>Sets whether the button and the arrows take touches.</summary>
    private void SetButtonsAwake(bool areAwake)
    {
        foreach (Collider2D button in (ReadOnlySpan<Collider2D>)[cookButton.clickableCollider, leftButton, rightButton])
            button.IsEnabled = areAwake;
    }
}
