using static Content.Pictures.Roof;

namespace Content.Vehicles;

/// <summary>
/// Adds the parts of the desk beside a <see cref="Helipads">helipad</see>: the button for the rotor, a screen and a lamp about the flight,
/// the lever that sends the helicopter off, and a small model on which the child chooses colours and stickers.
/// </summary>
/// <remarks>
/// Two components do the work, and these methods fill in their fields: <see cref="HelipadPanel"/> flies the helicopter, and
/// <see cref="PimpMyHelicopter"/> paints it. Each method adds one part of the desk, and sets the fields that are about this part. A switch
/// called "away" is on from the helicopter's lift-off until it has landed.
/// </remarks>
internal static class HelicopterDesks
{
    // The two rows of buttons, in pixels from the desk's foot.
    private const float UPPER_ROW_Y = -127;
    private const float LOWER_ROW_Y = -49;
    private const float BUTTON_SPACING = 56;

    private const float LEVER_LEAN = 38; // degrees to either side

    private static readonly Color[] _colors =
    [
        Color.Hex(0xf2705c), Color.Hex(0x4fb3d9), Color.Hex(0xffc94d), Color.Hex(0x6fc07a), Color.Hex(0xa88be0), Color.Hex(0xf58fb4),
    ];

    /// <summary>Adds the button that starts and stops the rotor.</summary>
    /// <returns>A switch that is on while the rotor turns.</returns>
    public static Switch AddRotorButton(this HelipadPanel panel, Piece desk)
    {
        Piece button = desk.AddButton(PanelRotor, -2 * BUTTON_SPACING, LOWER_ROW_Y);
        Switch turning = button.AddSwitch().Shows(button.Put(PanelRotorOn)).Loops(Sounds.Helicopter.Rotor);
        button.Tapped().Flips(turning);
        panel.bladesButton = button.Clickable.clickableCollider;
        return turning;
    }

    /// <summary>
    /// Adds a screen on which a little helicopter flies while the big one is away, and a lamp that is green while the lever can send the
    /// helicopter off.
    /// </summary>
    public static void AddLamps(this HelipadPanel panel, Piece desk, Switch away)
    {
        // A still picture, in place of which the panel shows the animated one during a flight.
        Piece screen = desk.AddGroup("Screen", 3, LOWER_ROW_Y).Glowing();
        away.Hides(screen.Put(Flight1));
        ActionSpriteAnimator flying = screen.AddAnimatedPicture(secondsEach: 0.7f, Flight1, Flight2, Flight3, Flight4, Flight5, Flight6)
            .Looping();
        flying.GameObject.IsActiveSelf = false;
        panel.helicopterFlyingProgressDisplay = flying;

        panel.greenLight = desk.AddGroup("Lamp", 116, LOWER_ROW_Y).Glowing().Layers(LampStartOn).AddSecondLook(LampStartOff, LampStartOn);
        panel.greenLight.isOn = true;
    }

    /// <summary>Adds the lever that sends the helicopter off and calls it back.</summary>
    /// <returns>The moment at which a finger pulls the lever.</returns>
    public static Moment AddLever(this HelipadPanel panel, Piece desk)
    {
        Piece lever = desk.AddGroup("Lever", 110, -200).TouchArea(0, -40, width: 120, height: 130).KeepsRoomFromSliding();
        Piece light = lever.AddGroup("Light").Glowing().IgnoredByFingers();
        light.Put(Pictures.LivingRoom.LampLight).Scaled(0.28f).MadeOfLight();

        // The light grows from almost nothing to its full size when the lever is pulled.
        panel.leverLightMask = Motions.Grow(light, factor: 1, seconds: 0.6f);
        var tooSmallToSee = new Vector3(0.01f, 0.01f, 1);
        light.Transform.LocalScale = tooSmallToSee;
        panel.leverLightMask.m_transform.Scale.origin = tooSmallToSee;

        Piece handle = lever.Put(Lever).Turned(-LEVER_LEAN);
        panel.flyAwayLever = Motions.Turn(handle, LEVER_LEAN, seconds: 0.4f, EaseType.BackOut);
        panel.startHelicopterLever = lever.Clickable.clickableCollider;
        return lever.Pressed().Sounds(Sounds.Helicopter.Lever);
    }

    /// <summary>Adds the model of the helicopter under its dome, and the buttons that change how it looks.</summary>
    public static void AddPaintShop(this HelipadPanel panel, Piece desk, BigHelicopter helicopter, Switch away)
    {
        PimpMyHelicopter shop = desk.Add<PimpMyHelicopter>(); // paints the model and the big helicopter
        Piece model = shop.AddModel(desk);
        panel.smallHelicopter = model.GameObject; // hidden by the panel at the lift-off
        away.TurnedOff.Shows(model);
        shop.ConnectTo(helicopter);
        shop.helicopterColorTinter = desk.Add<ActionSpriteTint>();
        shop.ShowFirstColor();
        panel.AddShopButtons(shop, desk, model, helicopter, away);
    }

    /// <summary>
    /// Adds five buttons: two choose between colours and stickers, two go to the one before or the next, and the last one gives the model's
    /// look to the big helicopter. They are grey while the helicopter is away.
    /// </summary>
    private static void AddShopButtons(
        this HelipadPanel panel, PimpMyHelicopter shop, Piece desk, Piece model, BigHelicopter helicopter, Switch away)
    {
        Piece colors = AddShopButton(-2, PanelColours, PanelColoursOff);
        Piece stickers = AddShopButton(-1, PanelStickers, PanelStickersOff);
        Piece previous = AddShopButton(0, PanelPrevious, PanelPreviousOff);
        Piece next = AddShopButton(1, PanelNext, PanelNextOff);
        Piece apply = AddShopButton(2, PanelApply, PanelApplyOff);
        shop.colorsButton = colors.Clickable;
        shop.stickersButton = stickers.Clickable;
        shop.applyButton = apply.Clickable;
        shop.previousArrowButton = previous.Clickable;
        shop.nextArrowButton = next.Clickable;
        LightsUpWhenTapped(previous, PanelPreviousOn).Wobbles(model);
        LightsUpWhenTapped(next, PanelNextOn).Wobbles(model);
        LightsUpWhenTapped(apply, PanelApplyOn);
        helicopter.Body.When(apply.Clickable.pointerTap).Wobbles().Sounds(Sounds.Helicopter.Spray).Puffs(Puff.Sparkles, 0, -200);
        desk.LightChosenMode(
            colors.AddSecondLook(PanelColours, PanelColoursOn), stickers.AddSecondLook(PanelStickers, PanelStickersOn), away);

        // Adds a button to the upper row. The middle column is 0.
        Piece AddShopButton(int column, Picture look, Picture greyLook)
        {
            Piece button = desk.AddButton(look, column * BUTTON_SPACING, UPPER_ROW_Y);
            away.Shows(button.Put(greyLook));
            panel.customizationButtons = [.. panel.customizationButtons, button.Clickable.clickableCollider];
            return button;
        }

        static Moment LightsUpWhenTapped(Piece button, Picture lit) =>
            button.Tapped().ShowsBriefly(button.Put(lit), seconds: 0.2f);
    }

    /// <summary>Adds the small helicopter under its dome, which shows the colour and the sticker that the child is choosing.</summary>
    private static Piece AddModel(this PimpMyHelicopter shop, Piece desk)
    {
        Piece model = desk.AddGroup("Model", -62, -204);
        shop.smallPartsToColor = [model.Put(ModelPaint).Renderer];
        Picture[] stickers = BigHelicopter.SmallStickers;
        Piece sticker = model.Layers(ModelFront).Put(stickers[0], -4, -28);
        shop.smallHelicopterSticker = sticker.Renderer;
        shop.smallHelicopterStickers = [.. stickers.Select(look => look.Value)];
        shop.smallHelicopterStickerPositions = new Vector2[stickers.Length];
        Array.Fill(shop.smallHelicopterStickerPositions, sticker.Transform.LocalXY); // all stickers are at the same place
        model.Put(ModelRotor, 6, -76);
        model.Pressed().Hops(height: 26).Sounds(Sounds.Tap.Spin).Puffs(Puff.Sparkles, 0, -40);
        desk.Layers(PanelDome);
        shop.miniHelicopter = model.GameObject;
        return model;
    }

    /// <summary>Tells the component which parts of the big helicopter it paints, and in which colours.</summary>
    private static void ConnectTo(this PimpMyHelicopter shop, BigHelicopter helicopter)
    {
        shop.helicopterColors = _colors;
        shop.bigHelicopterStickers = helicopter.Stickers;
        shop.bigPartsToColor = helicopter.Paint;
        shop.doorFront = helicopter.FrontDoor;
        shop.doorBack = helicopter.BackDoor;
    }

    /// <summary>Gives the first colour to the big helicopter and to the model, and lets the arrows change it.</summary>
    private static void ShowFirstColor(this PimpMyHelicopter shop)
    {
        foreach (SpriteRenderer part in shop.bigPartsToColor) part.Color = _colors[0];
        foreach (SpriteRenderer part in shop.smallPartsToColor) part.Color = _colors[0];
        shop.disableMiniHelicopter = false;
        shop.isChangingColor = true; // otherwise, the arrows would do nothing until the child has chosen between colours and stickers
    }

    /// <summary>
    /// Keeps one of two buttons lit: that for colours, or that for stickers, whichever the arrows change. During a flight both are dark.
    /// </summary>
    private static void LightChosenMode(this Piece desk, ActionSpriteSwap colors, ActionSpriteSwap stickers, Switch away)
    {
        // A tap on the dark button lights it and darkens the other. A tap on the lit one darkens it: the arrows then change nothing, as
        // PimpMyHelicopter has ended the choice.
        colors.isOn = true;
        colors.GetRequiredComponent<Clickable>().pointerTap.Wire(colors.ExecuteRevert, stickers.Revert);
        stickers.GetRequiredComponent<Clickable>().pointerTap.Wire(stickers.ExecuteRevert, colors.Revert);

        // When the helicopter is back, the button is lit again for what the arrows changed last.
        ActionConditions lightingMode = desk.Add<ActionConditions>();
        FlagQuestion isChoosingColor = When.Member((PimpMyHelicopter shop) => shop.isChangingColor).OfSource;
        FlagQuestion isChoosingSticker = When.Member((PimpMyHelicopter shop) => shop.isChangingSticker).OfSource;
        lightingMode.If(isChoosingColor.Yes, colors.Execute);
        lightingMode.If(isChoosingSticker.Yes, stickers.Execute);
        away.TurnedOff.Does(lightingMode.Execute);
    }

    /// <summary>
    /// Adds a button for a component that listens to taps. It counts as tapped as soon as a finger presses it, because small children keep
    /// their finger there.
    /// </summary>
    private static Piece AddButton(this Piece desk, Picture picture, float x, float y)
    {
        Piece button = desk.AddGroup(picture.Value.Name, x, y).Layers(picture).TouchArea(0, 0, width: BUTTON_SPACING, height: 76);
        button.Pressed().Wobbles().Sounds(Sounds.Switch.Button).CountsAsTap();
        return button;
    }

    /// <summary>
    /// Adds an action to a lamp or a button that shows it lit when it is executed, and dark on a revert. The action changes its first
    /// picture.
    /// </summary>
    private static ActionSpriteSwap AddSecondLook(this Piece lamp, Picture dark, Picture lit)
    {
        ActionSpriteSwap look = lamp.Add<ActionSpriteSwap>();
        look.target = lamp.Parts[0].Transform;
        look.original = dark;
        look.swap = lit;
        return look;
    }
}
