using Framework.UI;
using static Content.Pictures.Ui;

namespace Content;

/// <summary>The button in the main menu's corner that makes the world new when it is held.</summary>
public static class ResetPanel
{
    public const float HOLD_SECONDS = 3; // seconds

    private const float RING_SCALE = 1.45f; // round the outside of the button, where no finger hides it
    private const float RING_EDGE = 90; // above the button's middle
    private const float WATER_WINDOW = 106;

    public static readonly Asset<MenuResetButton> ArrowButton =
        new("Menus/ResetButton", () => Widget.Loose("Reset button").WithArrow().Add<MenuResetButton>());

    /// <summary>For a world under the sea: it fills with water while it is held.</summary>
    public static readonly Asset<MenuResetButtonCorvelle> WaterButton = new("Menus/ResetButtonWithWater", () =>
    {
        Widget face = Widget.Loose("Reset button").WithArrow();
        Widget window = face.Part("Window").Sized(WATER_WINDOW, WATER_WINDOW);
        window.Add<RectMask>();
        Widget water = window.Put(ResetWater, 0, -MenuResetButtonCorvelle.LOW_WATER_Y);
        water.Image.Color = Color.White with { A = 0.7f };

        MenuResetButtonCorvelle button = face.Add<MenuResetButtonCorvelle>();
        button.water = water.Rect;
        return button;
    });

    internal static void AddResetPanel(this Widget layer)
    {
        Widget corner = layer.Part("Reset panel", -80, -80).From(1, 0).Scaled(0.72f);
        corner.Put(ResetRing).Scaled(RING_SCALE); // the first picture is the one that fills
        corner.Put(ResetBack).Touchable();
        corner.AddWarning();

        MenuReset panel = corner.Add<MenuReset>();
        panel.holdLength = HOLD_SECONDS;
        panel.audioClip = Sounds.Ui.Holding;
    }

    private static Widget WithArrow(this Widget face)
    {
        face.Put(ResetArrow);
        return face;
    }

    // While it is held, the little world goes back into its box, and does not like it.
    private static void AddWarning(this Widget corner)
    {
        Widget bubble = corner.Put(ResetBubble, 0, -RING_EDGE).Scaled(0.95f).Named("Warning");
        Picture[] steps = [ResetStep1, ResetStep2, ResetStep3, ResetStep4, ResetStep5, ResetStep6];
        GameObject[] story = [.. steps.Select(step => bubble.Put(step, 0, -118).Scaled(1.8f).GameObject)];
        var clip = new AnimationClip("Back into the box") { Length = HOLD_SECONDS };
        foreach ((int i, GameObject step) in story.Index())
            clip.Active(step.Name, (0, i == 0), (i * HOLD_SECONDS / steps.Length, true), ((i + 1) * HOLD_SECONDS / steps.Length, i == steps.Length - 1));
        bubble.GameObject.Animate(clip);

        GameObject warning = bubble.GameObject;
        warning.IsActiveSelf = false;
        corner.Add<ManagerEvents>().menuModules =
        [
            new()
            {
                type = ManagerEvents.MenuModule.Type.Reset,
                events1 = new FrameworkEvent().WireSet(() => warning.IsActiveSelf, true),
                events2 = new FrameworkEvent().WireSet(() => warning.IsActiveSelf, false),
            },
        ];
    }
}
