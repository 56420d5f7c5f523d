using static Content.Pictures.Ui;

namespace Content;

/// <summary>The two buttons that a waiting vehicle brings along: one sends it on, the other away.</summary>
internal static class VehicleBar
{
    // Beside the present that was put off, which waits in the corner, and no higher than the road, on which no toy lies.
    private const float FROM_RIGHT = 226;
    private const float ABOVE_FOOT = 43;
    private const float SCALE = 0.66f;
    private const float WIDTH = 262;
    private const float HEIGHT = 130;
    private const float BUTTON_X = 63;

    public static VehicleNavigatorUIButton AddVehicleBar(this Widget layer)
    {
        Widget bar = layer.Put(PanelBar).From(1, 0).Sized(WIDTH, HEIGHT).Scaled(SCALE).Named("Vehicle bar").Touchable();
        bar.Rect.AnchoredPosition = new Vector2(-FROM_RIGHT, ABOVE_FOOT);
        Canvas canvas = bar.Add<Canvas>(); // behind the strip of people, out of which the passengers are pulled
        canvas.OverridesSorting = true;
        canvas.SortingLayerId = SortingLayers.INTERACTIVE;
        canvas.SortingOrder = PeopleStrip.ORDER - 1;
        VehicleNavigatorUIButton buttons = bar.Add<VehicleNavigatorUIButton>();
        buttons.goToPhoneInstalledAppsScreenButton = bar.Put(ButtonDrive, -BUTTON_X).Pressable();
        buttons.cancelVehicleTaskButton = bar.Put(ButtonClose, BUTTON_X).Pressable();
        buttons.navigateSound = Sounds.Ui.Travel;
        buttons.cancelSound = Sounds.Ui.Back;
        return buttons;
    }
}
