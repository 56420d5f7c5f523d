namespace Framework.Extensions;

/// <summary>One place in a <see cref="ContextMenu"/>: its button, where that flies to, and how it looks when it is off.</summary>
[Saved]
public class ContextMenuModule
{
    private const float GROWS_LONGER = 3; // times as long as it flies

    public ContextMenuBase? interactionBase;
    // With both off it never shows.
    public bool enabled = true;
    public bool active = true;
    public TintUsage disabledTintUsage;
    public Color disabledTint;
    public Vector3 position; // local, in the open menu
    public float originOffset; // keeps the closed button that far from the centre, from 0 to 1
    public bool flippedX;

    /// <summary>Whose screen the button must stay on; by default the main camera's.</summary>
    [NotSaved] public Camera? cam;

    private List<SpriteRenderer>? renderers;
    private List<Image>? images;
    private Tween? positionTweener;
    private Tween? rotationTweener;
    private Tween? scaleTweener;

    public ContextMenuModule() { }

    public ContextMenuModule(ContextMenuModule other)
    {
        interactionBase = other.interactionBase;
        enabled = other.enabled;
        position = other.position;
        disabledTintUsage = other.disabledTintUsage;
        disabledTint = other.disabledTint;
    }

    public enum TintUsage { Default = 0, Custom = 1 }

    private Vector3 OpenPosition => flippedX ? position with { X = -position.X } : position;

    /// <summary>Switches the button on and draws it white, or off and tinted.</summary>
    public void Refresh(bool active, Color defaultDisabledTint)
    {
        this.active = active;
        if (interactionBase == null) return;
        interactionBase.SetActive(active);

        Color color = GetColorForRefresh(active, defaultDisabledTint);
        renderers ??= interactionBase.GetComponentsBelow<SpriteRenderer>(includeInactive: true);
        images ??= interactionBase.GetComponentsBelow<Image>(includeInactive: true);
        foreach (SpriteRenderer renderer in renderers) renderer.Color = color;
        foreach (Image image in images) image.Color = color;
    }

    public Color GetColorForRefresh(bool active, Color defaultDisabledTint) =>
        active ? Color.White : disabledTintUsage == TintUsage.Custom ? disabledTint : defaultDisabledTint;

    public bool ShouldBeFlipped(ContextMenu.FlipMode mode)
    {
        if (interactionBase == null || (cam.OrNone() ?? Camera.Main) is not { } camera) return false;
        return mode switch
        {
            ContextMenu.FlipMode.IfOnRightSide => camera.Transform.X < interactionBase.Transform.X,
            ContextMenu.FlipMode.IfOnLeftSide => camera.Transform.X > interactionBase.Transform.X,
            ContextMenu.FlipMode.IfOutsideScreen => WouldLeaveTheScreen(interactionBase, camera),
            _ => false,
        };
    }

    /// <summary>Where the closed button sits: <paramref name="home"/> of the way back to the centre.</summary>
    public Vector3 GetHomePosition(float home) => OpenPosition * (1 - Math.Clamp((1 - originOffset) * home, 0, 1));

    public void Show(float home, float duration, float delay)
    {
        if (interactionBase is not { } button || button == null) return;
        Transform flyer = button.Transform;
        KillTweens(flyer);
        if (!button.GameObject.IsActiveSelf) flyer.LocalPosition = GetHomePosition(home);
        button.GameObject.IsActiveSelf = enabled || active;

        positionTweener = flyer.TweenLocalPosition(OpenPosition, duration, delay).WhenComplete(() => button.SetActive(true));
        rotationTweener = flyer.TweenLocalRotation(0, duration, delay);
        scaleTweener = flyer.TweenScale(1, duration * GROWS_LONGER, delay).Eased(Ease.OutElastic);
    }

    public void Hide(float home, float duration, float delay, float spin)
    {
        if (interactionBase == null) return;
        Transform flyer = interactionBase.Transform;
        KillTweens(flyer);
        interactionBase.SetActive(false);
        if (Maths.Approximately(duration, 0))
        {
            flyer.LocalAngle = spin;
            flyer.LocalScale = Vector3.Zero;
            PutAway(flyer);
            return;
        }

        positionTweener = flyer.TweenLocalPosition(GetHomePosition(home), duration, delay).WhenComplete(() => PutAway(flyer));
        rotationTweener = flyer.TweenLocalRotation(spin, duration, delay);
        scaleTweener = flyer.TweenScale(0, duration, delay);
    }

    private static void PutAway(Transform flyer)
    {
        flyer.GameObject.IsActiveSelf = false;
        flyer.LocalPosition = Vector3.Zero;
    }

    private bool WouldLeaveTheScreen(ContextMenuBase button, Camera camera)
    {
        Transform place = button.Transform;
        Vector3 at = place.LocalPosition;
        Quaternion turn = place.LocalRotation;
        Vector3 scale = place.LocalScale;
        place.LocalPosition = Vector3.Zero;
        place.LocalRotation = Quaternion.Identity;
        place.LocalScale = Vector3.One;
        Bounds bounds = button.GetBounds();
        place.LocalPosition = at;
        place.LocalRotation = turn;
        place.LocalScale = scale;
        return camera.WorldToScreen(bounds.Min + position).X <= 0
            || camera.WorldToScreen(bounds.Max + position).X >= Screen.Width;
    }

    private void KillTweens(Transform flyer)
    {
        positionTweener?.Kill();
        rotationTweener?.Kill();
        scaleTweener?.Kill();
        flyer.KillTweens();
    }
}
