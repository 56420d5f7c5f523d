using Framework.UI;
using static Content.Pictures.Ui;

namespace Content;

/// <summary>
/// The reset button in the lower right corner of the main menu. A finger that holds it for three seconds replaces the whole world by a new
/// one. Meanwhile a ring fills around the button, and a bubble above it shows what is about to happen.
/// </summary>
public static class ResetPanel
{
    public const float HOLD_SECONDS = 3;

    /// <summary>The template of the usual button face: an arrow.</summary>
    public static readonly Asset<MenuResetButton> ArrowButton =
        new("Menus/ResetButton", () => Widget.Detached("Reset button").WithArrow().Add<MenuResetButton>());

    /// <summary>
    /// The template of the button face for a world under the sea: an arrow, over which water rises while the button is held.
    /// </summary>
    public static readonly Asset<MenuResetButtonCorvelle> WaterButton = new("Menus/ResetButtonWithWater", () =>
    {
        Widget face = Widget.Detached("Reset button").WithArrow();
        Widget window = face.AddPart("Window").Sized(106, 106); // shows only the water that is within the button
        window.Add<RectMask>();
        Widget water = window.Put(ResetWater, 0, -MenuResetButtonCorvelle.LOW_WATER_Y);
        water.Image.Color = Color.White with { A = 0.7f };

        MenuResetButtonCorvelle button = face.Add<MenuResetButtonCorvelle>();
        button.water = water.Rect;
        return button;
    });

    internal static void AddResetPanel(this Widget layer)
    {
        Widget corner = layer.AddPart("Reset panel", -80, -80).AnchoredAt(1, 0).Scaled(0.72f);
        corner.Put(ResetRing).Scaled(1.45f); // larger than the button, so that a finger doesn't hide it; MenuReset fills the first picture
        corner.Put(ResetBack).Touchable();
        corner.AddWarning();

        MenuReset panel = corner.Add<MenuReset>();
        panel.holdLength = HOLD_SECONDS;
        panel.audioClip = Sounds.Ui.HoldingButton;
    }

    private static Widget WithArrow(this Widget face)
    {
        face.Put(ResetArrow);
        return face;
    }

    /// <summary>
    /// Adds the bubble that is shown while the button is held. Its six pictures tell a story: the little world goes back into its box, and
    /// does not like it.
    /// </summary>
    private static void AddWarning(this Widget corner)
    {
        Widget bubble = corner.Put(ResetBubble, 0, -90).Scaled(0.95f).Named("Warning");
        bubble.AddStory([ResetStep1, ResetStep2, ResetStep3, ResetStep4, ResetStep5, ResetStep6]);

        GameObject warning = bubble.GameObject;
        warning.IsActiveSelf = false;
        corner.Add<ManagerEvents>().menuModules =
        [
            new()
            {
                type = ManagerEvents.MenuModule.Type.Reset,
                events1 = new FrameworkEvent().WireSet(() => warning.IsActiveSelf, true), // the button is pressed
                events2 = new FrameworkEvent().WireSet(() => warning.IsActiveSelf, false), // the button is let go
            },
        ];
    }

    /// <summary>Shows pictures one after another, each for an equal part of the time that the button must be held.</summary>
    private static void AddStory(this Widget bubble, Picture[] pictures)
    {
        float secondsPerPicture = HOLD_SECONDS / pictures.Length;
        GameObject[] steps = [.. pictures.Select(picture => bubble.Put(picture, 0, -118).Scaled(1.8f).GameObject)];
        var clip = new AnimationClip("Back into the box") { Length = HOLD_SECONDS };
        foreach ((int i, GameObject step) in steps.Index())
        {
            bool isFirst = i == 0;
            bool isLast = i == steps.Length - 1; // the last picture stays
            clip.Active(step.Name, (0, isFirst), (i * secondsPerPicture, true), ((i + 1) * secondsPerPicture, isLast));
        }
        bubble.GameObject.Animate(clip);
    }
}
