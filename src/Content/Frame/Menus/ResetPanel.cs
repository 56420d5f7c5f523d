using Framework.UI;
using static Content.Pictures.Ui;

namespace Content;

/// <summary>The button in the main menu's corner that makes the world new when it is held.</summary>
public static class ResetPanel
{
    public const float HOLD = 3; // seconds

    private const float RING_SCALE = 1.45f; // round the outside of the button, where no finger hides it
    private const float WATER_WINDOW = 106;

    public static readonly Asset<MenuResetButton> ArrowButton =
        new("Menus/ResetButton", () => Widget.Loose("Reset button").WithArrow().Add<MenuResetButton>());

    /// <summary>For a world under the sea: it fills with water while it is held.</summary>
    public static readonly Asset<MenuResetButtonCorvelle> WaterButton = new("Menus/ResetButtonWithWater", () =>
    {
        Widget face = Widget.Loose("Reset button").WithArrow();
        Widget window = face.Part("Window").Sized(WATER_WINDOW, WATER_WINDOW);
        window.Add<RectMask>();
        Widget water = window.Put(ResetWater, 0, -MenuResetButtonCorvelle.LOW_WATER);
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
        corner.AddSparkles();

        MenuReset panel = corner.Add<MenuReset>();
        (panel.holdLength, panel.audioClip) = (HOLD, Sounds.Ui.Holding);
    }

    private static Widget WithArrow(this Widget face)
    {
        face.Put(ResetArrow);
        return face;
    }

    private static void AddSparkles(this Widget corner)
    {
        ParticleSystem sparkles = Object.Clone(Puff.Sparkles.Value, corner.Rect);
        (sparkles.Main.Loops, sparkles.Main.PlaysOnStart, sparkles.Main.StopAction) = (true, false, ParticleStopAction.None);
        (sparkles.Main.Scaling, sparkles.Main.StartSpeed) = (ParticleScaling.Shape, new ParticleValue(2.5f, 4));
        (sparkles.Emission.Burst, sparkles.Emission.RateOverTime) = (0, 16);
        (sparkles.Renderer.SortingLayerId, sparkles.Renderer.SortingOrder) = (SortingLayers.OVERLAY, CanvasOrder.GAME - 1);
    }
}
