using static Content.Pictures.Ui;

namespace Content;

/// <summary>
/// The small bar that is shown while a vehicle that was called by phone waits in the street. One of its two buttons sends the vehicle on to
/// another game, with its passengers. The other one sends it away.
/// </summary>
internal static class VehicleBar
{
    // All lengths are in pixels, measured before the bar is scaled.
    private const float SCALE = 0.66f;
    private const float WIDTH = 262;
    private const float HEIGHT = 130;
    private const float BUTTON_X = 63; // distance of either button from the bar's middle

    // The bar's middle, in pixels from the lower right corner of the screen. The corner itself is for a gift that was put off. The bar only
    // covers the road, where no toys lie.
    private const float FROM_RIGHT = 226;
    private const float FROM_BOTTOM = 43;

    public static VehicleNavigatorUIButton AddVehicleBar(this Widget layer)
    {
        Widget bar = layer.Put(PanelBar).AnchoredAt(1, 0).Sized(WIDTH, HEIGHT).Scaled(SCALE).Named("Vehicle bar").Touchable();
        bar.Rect.AnchoredPosition = new Vector2(-FROM_RIGHT, FROM_BOTTOM);

        // The bar is drawn behind the people strip, because a child pulls passengers out of the strip while the vehicle waits.
        Canvas canvas = bar.Add<Canvas>();
        canvas.OverridesSorting = true;
        canvas.SortingLayerId = SortingLayers.INTERACTIVE;
        canvas.SortingOrder = PeopleStrip.ORDER - 1;

        VehicleNavigatorUIButton buttons = bar.Add<VehicleNavigatorUIButton>();
        buttons.goToPhoneInstalledAppsScreenButton = bar.Put(ButtonDrive, -BUTTON_X).AsButton(); // the child then chooses the game
        buttons.cancelVehicleTaskButton = bar.Put(ButtonClose, BUTTON_X).AsButton();
        buttons.navigateSound = Sounds.Ui.Travel;
        buttons.cancelSound = Sounds.Ui.Back;
        return buttons;
    }
}
