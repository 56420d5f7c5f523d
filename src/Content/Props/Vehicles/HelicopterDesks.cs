using static Content.Pictures.Roof;

namespace Content.Vehicles;

/// <summary>The desk of a helipad: a model to try colours and stickers on, a lever, and lamps that tell of the flight.</summary>
internal static class HelicopterDesks
{
    private const float UPPER_ROW = -127; // pixels
    private const float LOWER_ROW = -49; // pixels
    private const float APART = 56; // pixels
    private const float UP = 38; // degrees, either way

    private static readonly Color[] _colours =
        [.. (new int[] { 0xf2705c, 0x4fb3d9, 0xffc94d, 0x6fc07a, 0xa88be0, 0xf58fb4 }).Select(colour => Color.Hex(colour))];

    private static readonly Picture[] _designs = [StickerStarMini, StickerFlowerMini, StickerHeartMini, StickerRainbowMini];

    /// <summary>Adds the button that starts and stops the rotor; gives what is on while that turns.</summary>
    public static Switch AddRotorButton(this HelipadPanel panel, Piece desk)
    {
        Piece button = desk.AddButton(PanelRotor, -2 * APART, LOWER_ROW);
        Switch turning = button.Switch().Shows(button.Put(PanelRotorOn)).Loops(Sounds.Helicopter.Rotor);
        button.Tapped().Flips(turning);
        panel.bladesButton = button.Clickable.clickableCollider;
        return turning;
    }

    /// <summary>Adds a little helicopter that flies from lamp to lamp, and the green lamp that says that all is ready.</summary>
    public static void AddLamps(this HelipadPanel panel, Piece desk, Switch away)
    {
        Piece screen = desk.Thing("Screen", 3, LOWER_ROW).Glowing();
        away.Hides(screen.Put(Flight1));
        ActionSpriteAnimator progress = screen.AddFilm(0.7f, Flight1, Flight2, Flight3, Flight4, Flight5, Flight6).Looping();
        Piece.Of(progress.GameObject).Hidden();
        panel.helicopterFlyingProgressDisplay = progress;

        panel.greenLight = desk.Thing("Lamp", 116, LOWER_ROW).Glowing().Layers(LampStartOn).Lights(LampStartOff, LampStartOn);
        panel.greenLight.isOn = true;
    }

    /// <summary>Adds the lever that sends the helicopter off and calls it back; gives each pull.</summary>
    public static Moment AddLever(this HelipadPanel panel, Piece desk)
    {
        Piece lever = desk.Thing("Lever", 110, -200).TouchArea(0, -40, 120, 130).KeepsTheFinger();
        Piece glow = lever.Thing("Light").Glowing().Unmeasured();
        glow.Put(Pictures.LivingRoom.LampLight).Scaled(0.28f).OfLight();
        panel.leverLightMask = Motions.Grow(glow, 1, seconds: 0.6f);
        panel.leverLightMask.m_transform.Scale.origin = glow.Transform.LocalScale = new Vector3(0.01f, 0.01f, 1);

        Piece handle = lever.Put(Lever).Turned(-UP);
        panel.flyAwayLever = Motions.Turn(handle, UP, seconds: 0.4f, EaseType.BackOut);
        panel.startHelicopterLever = lever.Clickable.clickableCollider;
        return lever.Pressed().Sounds(Sounds.Helicopter.Lever);
    }

    /// <summary>Adds the model under its dome, and the five buttons. They are grey while the helicopter is away.</summary>
    public static void AddPaintShop(this HelipadPanel panel, Piece desk, BigHelicopter helicopter, Switch away)
    {
        PimpMyHelicopter shop = desk.Add<PimpMyHelicopter>();
        Piece model = shop.AddModel(desk);
        panel.smallHelicopter = model.GameObject;
        away.TurnedOff.Shows(model);
        shop.helicopterColors = _colours;
        shop.bigHelicopterStickers = helicopter.Stickers;
        shop.bigPartsToColor = helicopter.Paint;
        shop.doorFront = helicopter.FrontDoor;
        shop.doorBack = helicopter.BackDoor;
        foreach (SpriteRenderer part in shop.bigPartsToColor.Concat(shop.smallPartsToColor)) part.Color = _colours[0];
        shop.helicopterColorTinter = desk.Add<ActionSpriteTint>();
        // So that the arrows do something from the start.
        shop.disableMiniHelicopter = false;
        shop.isChangingColor = true;

        Piece colours = Button(-2, PanelColours, PanelColoursOff);
        Piece stickers = Button(-1, PanelStickers, PanelStickersOff);
        Piece previous = Button(0, PanelPrevious, PanelPreviousOff);
        Piece next = Button(1, PanelNext, PanelNextOff);
        Piece apply = Button(2, PanelApply, PanelApplyOff);
        shop.colorsButton = colours.Clickable;
        shop.stickersButton = stickers.Clickable;
        shop.applyButton = apply.Clickable;
        shop.previousArrowButton = previous.Clickable;
        shop.nextArrowButton = next.Clickable;
        previous.Tapped().Flashes(previous.Put(PanelPreviousOn), 0.2f).Wobbles(model);
        next.Tapped().Flashes(next.Put(PanelNextOn), 0.2f).Wobbles(model);
        apply.Tapped().Flashes(apply.Put(PanelApplyOn), 0.2f);
        helicopter.Body.When(apply.Clickable.pointerTap).Wobbles().Sounds(Sounds.Helicopter.Spray).Puffs(Puff.Sparkles, 0, -200);
        desk.LightsMode(colours.Lights(PanelColours, PanelColoursOn), stickers.Lights(PanelStickers, PanelStickersOn), away);

        Piece Button(int place, Picture awake, Picture asleep)
        {
            Piece button = desk.AddButton(awake, place * APART, UPPER_ROW);
            away.Shows(button.Put(asleep));
            panel.customizationButtons = [.. panel.customizationButtons, button.Clickable.clickableCollider];
            return button;
        }
    }

    private static Piece AddModel(this PimpMyHelicopter shop, Piece desk)
    {
        Piece model = desk.Thing("Model", -62, -204);
        shop.smallPartsToColor = [model.Put(ModelPaint).Renderer];
        Piece sticker = model.Layers(ModelFront).Put(_designs[0], -4, -28);
        shop.smallHelicopterSticker = sticker.Renderer;
        shop.smallHelicopterStickers = [.. _designs.Select(design => design.Value)];
        shop.smallHelicopterStickerPositions = [.. _designs.Select(_ => sticker.Transform.LocalXY)];
        model.Put(ModelRotor, 6, -76);
        model.Pressed().Hops(height: 26).Sounds(Sounds.Tap.Spin).Puffs(Puff.Sparkles, 0, -40);
        desk.Layers(PanelDome);
        shop.miniHelicopter = model.GameObject;
        return model;
    }

    // Of the two modes, the one that is on shines. It goes dark while the helicopter is away.
    private static void LightsMode(this Piece desk, ActionSpriteSwap colours, ActionSpriteSwap stickers, Switch away)
    {
        colours.isOn = true;
        colours.GetRequiredComponent<Clickable>().pointerTap.Wire(colours.ExecuteRevert, stickers.Revert);
        stickers.GetRequiredComponent<Clickable>().pointerTap.Wire(stickers.ExecuteRevert, colours.Revert);

        ActionConditions again = desk.Add<ActionConditions>();
        FlagQuestion colour = When.Member((PimpMyHelicopter it) => it.isChangingColor).OfSource;
        FlagQuestion sticker = When.Member((PimpMyHelicopter it) => it.isChangingSticker).OfSource;
        again.AddCase(colour.Yes).executeEvents!.Wire(colours.Execute);
        again.AddCase(sticker.Yes).executeEvents!.Wire(stickers.Execute);
        away.TurnedOff.Does(again.Execute);
    }

    /// <summary>Small children press long: whoever listens to it hears each press as a tap.</summary>
    private static Piece AddButton(this Piece desk, Picture picture, float x, float y)
    {
        Piece button = desk.Thing(picture.Value.Name, x, y).Layers(picture).TouchArea(0, 0, APART, 76);
        button.Pressed().Wobbles().Sounds(Sounds.Switch.Button).CountsAsTap();
        return button;
    }

    /// <summary>Gives it a second look, in place of its first picture.</summary>
    private static ActionSpriteSwap Lights(this Piece lamp, Picture off, Picture on)
    {
        ActionSpriteSwap look = lamp.Add<ActionSpriteSwap>();
        look.target = lamp.Transform.GetChild(0);
        look.original = off;
        look.swap = on;
        return look;
    }
}
