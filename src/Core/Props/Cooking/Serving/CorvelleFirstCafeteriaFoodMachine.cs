using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// An oven with a menu, which has a page for each dish. After a press on its button the oven shuts, hums for a while, and opens with the
/// chosen dish inside.
/// </summary>
public class CorvelleFirstCafeteriaFoodMachine : Prop
{
    public Clickable cookButton = null!;
    public BoxCollider2D topClickable = null!; // the touch area of the oven; content calls CloseOpenDoor at a touch
    public CircleCollider2D leftButton = null!; // the touch area of the menu's left arrow
    public CircleCollider2D rightButton = null!; // the touch area of the menu's right arrow
    public float cookDuration; // seconds
    public Transform here = null!; // the place of the cooked dish
    public AudioClip? loopSound; // heard while the oven cooks
    public AudioClip? dingSound;
    public ParticleSystemEntity? psEntity; // seen while the oven cooks

    private AudioController? _hum; // plays loopSound
    private ActionSpriteAnimator _door = null!; // its first picture is that of the shut door
    private Work _cooking = null!;

    /// <summary>The dish that the oven has made, until somebody takes it.</summary>
    private Draggable? Cooked => here.GetComponentBelow<Draggable>(includeInactive: true);

    protected override void Start()
    {
        _hum = this.AllocateLoop(loopSound);
        _door = GetComponent<ActionSpriteAnimator>()!;
        _cooking = new Work(this, IE_Cook, cleanUp: () => _hum.OrNone()?.Stop());
        WhenPressed(cookButton, CookButton_OnPressed);

        // Fingers can take only the dish that is cooked, and none of the menu.
        foreach (Draggable dish in GetComponentsBelow<Draggable>(includeInactive: true)) dish.draggableCollider.IsEnabled = false;
        Cooked?.draggableCollider.IsEnabled = true;
        topClickable.IsEnabled = true;
        SetButtonsAwake(true);
    }

    /// <summary>Opens the door if the oven is empty. Despite its name, this never closes the door.</summary>
    public void CloseOpenDoor()
    {
        if (Cooked is null) _door.Execute();
    }

    private void CookButton_OnPressed()
    {
        if (Cooked is null) _cooking.Begin();
    }

    private IEnumerator IE_Cook()
    {
        SetButtonsAwake(false);
        topClickable.IsEnabled = false;
        _hum.OrNone()?.Play();
        psEntity.OrNone()?.Play();
        bool isDoorOpen = _door.currentIndex > 0;
        if (isDoorOpen) _door.Revert();

        yield return Wait.EndOfFrame; // by then, all else that answers the button is done, and may have hidden the menu
        FindMenu()?.GameObject.IsActiveSelf = true;
        yield return Wait.Seconds(cookDuration);

        _hum.OrNone()?.Stop();
        SoundManager.GetSoundManager()?.Play(dingSound);
        SetButtonsAwake(true);
        ServeChosenDish();
    }

    private Scrollable? FindMenu() => GetComponentBelow<Scrollable>(includeInactive: true);

    /// <summary>Takes the chosen dish off the menu, and opens the door with the dish inside.</summary>
    private void ServeChosenDish()
    {
        if (FindMenu()?.CurrentPage is not { } page)
        {
            topClickable.IsEnabled = true;
            return;
        }
        Socket? pageSocket = page.GetComponent<Socket>();
        if (pageSocket?.GetComponentBelow<Draggable>(includeInactive: true) is not { } dish)
            return; // the page is empty, and the oven takes no touches until it has made a dish

        pageSocket.TryToRemove(dish, drop: false);
        PutIntoOven(dish);
        bool isDoorStillShutting = _door.IsRunning; // before a save, the cooking is finished without its waits
        if (isDoorStillShutting) _door.ResetAnimation(updateVisualState: true);
        _door.Execute();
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
        cookButton.clickableCollider.IsEnabled = areAwake;
        leftButton.IsEnabled = areAwake;
        rightButton.IsEnabled = areAwake;
    }
}
