namespace Framework.Extensions;

/// <summary>One place in a <see cref="ContextMenu"/>: its button, where the button flies to, and how it looks when it is off.</summary>
[Saved]
public class ContextMenuModule
{
    private const float GROWTH_PER_FLIGHT = 3; // growing takes 3 times as long as flying

    public ContextMenuBase? interactionBase; // the button

    public bool enabled = true; // whether the button appears in the open menu even while it is off
    public bool active = true; // whether the button is on: it appears in the open menu, and has its full colours

    public TintUsage disabledTintUsage;
    public Color disabledTint; // for TintUsage.Custom
    public Vector3 position; // of the button in the open menu, from the menu's middle
    public float originOffset; // the share of the way back to the menu's middle that this button leaves out when the menu closes
    public bool flippedX; // the button flies to the opposite side

    /// <summary>The camera that shows the menu. Null stands for the main camera.</summary>
    [NotSaved] public Camera? cam;

    private List<SpriteRenderer>? _renderers; // of a button in the room
    private List<Image>? _images; // of a button on the screen

    /// <summary>Whose tint the button has while it is off: that of the menu, or its own.</summary>
    public enum TintUsage { Default = 0, Custom = 1 }

    private Vector3 OpenPosition => flippedX ? position with { X = -position.X } : position;

    /// <summary>
    /// Sets whether the button appears in the open menu, where it is on then. Use this only to set up a menu. Later, use
    /// <see cref="ContextMenu.ChangeButtonState"/>, which also changes the button's tint.
    /// </summary>
    internal void SetShown(bool isShown)
    {
        enabled = isShown;
        active = isShown;
    }

    /// <summary>Switches the button on or off, and tints it if it is off.</summary>
    /// <param name="defaultDisabledTint">The menu's tint.</param>
    public void Refresh(bool active, Color defaultDisabledTint)
    {
        this.active = active;
        if (interactionBase == null) return;
        interactionBase.SetActive(active);

        Color color = GetColorForRefresh(active, defaultDisabledTint);
        _renderers ??= interactionBase.GetComponentsBelow<SpriteRenderer>(includeInactive: true);
        _images ??= interactionBase.GetComponentsBelow<Image>(includeInactive: true);
        foreach (SpriteRenderer renderer in _renderers) renderer.Color = color;
        foreach (Image image in _images) image.Color = color;
    }

    public Color GetColorForRefresh(bool active, Color defaultDisabledTint)
    {
        if (active) return Color.White;
        return disabledTintUsage == TintUsage.Custom ? disabledTint : defaultDisabledTint;
    }

    /// <summary>Returns whether the button should fly to the opposite side.</summary>
    public bool ShouldBeFlipped(ContextMenu.FlipMode mode)
    {
        if (interactionBase == null || (cam.OrNone() ?? Camera.Main) is not { } camera) return false;
        return mode switch
        {
            ContextMenu.FlipMode.IfOnRightSide => camera.Transform.X < interactionBase.Transform.X,
            ContextMenu.FlipMode.IfOnLeftSide => camera.Transform.X > interactionBase.Transform.X,
            ContextMenu.FlipMode.IfOutsideScreen => WouldLeaveScreen(interactionBase, camera),
            _ => false,
        };
    }

    /// <summary>Returns where the button is while the menu is closed.</summary>
    /// <param name="home">
    /// The menu's <see cref="ContextMenu.distance"/>: how far closed buttons go back, from 0 for not at all to 1 for the menu's middle.
    /// </param>
    public Vector3 GetHomePosition(float home)
    {
        float wayBack = Math.Clamp((1 - originOffset) * home, 0, 1);
        return OpenPosition * (1 - wayBack);
    }

    /// <summary>Lets the button fly to its open place.</summary>
    /// <param name="home">The menu's <see cref="ContextMenu.distance"/>.</param>
    /// <param name="duration">Seconds that the button flies.</param>
    /// <param name="delay">Seconds until it starts.</param>
    public void Show(float home, float duration, float delay)
    {
        if (interactionBase == null) return;
        ContextMenuBase button = interactionBase;
        Transform place = button.Transform;
        place.KillTweens();
        if (!button.GameObject.IsActiveSelf) place.LocalPosition = GetHomePosition(home);
        button.GameObject.IsActiveSelf = enabled || active;

        place.TweenLocalPosition(OpenPosition, duration, delay).WhenComplete(() => button.SetActive(true));
        place.TweenLocalRotation(0, duration, delay);
        place.TweenScale(1, duration * GROWTH_PER_FLIGHT, delay).Eased(Ease.OutElastic);
    }

    /// <summary>Lets the button fly back and vanish.</summary>
    /// <param name="home">The menu's <see cref="ContextMenu.distance"/>.</param>
    /// <param name="duration">Seconds that the button flies. With 0, it vanishes at once, whatever the delay.</param>
    /// <param name="delay">Seconds until it starts.</param>
    /// <param name="spin">The degrees to which it turns on its way.</param>
    public void Hide(float home, float duration, float delay, float spin)
    {
        if (interactionBase == null) return;
        Transform place = interactionBase.Transform;
        place.KillTweens();
        interactionBase.SetActive(false); // no taps on the way
        if (Maths.Approximately(duration, 0))
        {
            place.LocalAngle = spin;
            place.LocalScale = Vector3.Zero;
            SwitchOff(place);
            return;
        }

        place.TweenLocalPosition(GetHomePosition(home), duration, delay).WhenComplete(() => SwitchOff(place));
        place.TweenLocalRotation(spin, duration, delay);
        place.TweenScale(0, duration, delay);
    }

    /// <summary>
    /// Hides a button, and puts it into the menu's middle, because <see cref="ShouldBeFlipped"/> takes the place of the button for that of
    /// the menu. Later, <see cref="Show"/> puts the button where its flight starts.
    /// </summary>
    private static void SwitchOff(Transform button)
    {
        button.GameObject.IsActiveSelf = false;
        button.LocalPosition = Vector3.Zero;
    }

    /// <summary>
    /// Returns the area that the button would have in the menu's middle, in its full size. To measure this, the button is moved there for a
    /// moment.
    /// </summary>
    private static Bounds MeasureInMiddle(ContextMenuBase button)
    {
        Transform place = button.Transform;
        Vector3 position = place.LocalPosition;
        Quaternion rotation = place.LocalRotation;
        Vector3 scale = place.LocalScale;

        place.LocalPosition = Vector3.Zero;
        place.LocalRotation = Quaternion.Identity;
        place.LocalScale = Vector3.One;
        Bounds bounds = button.GetBounds();

        place.LocalPosition = position;
        place.LocalRotation = rotation;
        place.LocalScale = scale;
        return bounds;
    }

    private bool WouldLeaveScreen(ContextMenuBase button, Camera camera)
    {
        // The bounds are in the world, and the position is in the menu. So this is right only for a menu that isn't turned or scaled.
        Bounds bounds = MeasureInMiddle(button);
        return camera.WorldToScreen(bounds.Min + position).X <= 0
            || camera.WorldToScreen(bounds.Max + position).X >= Screen.Width;
    }
}
