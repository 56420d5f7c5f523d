using static Content.Pictures.Salon;

namespace Content.Beauty;

/// <summary>
/// A tanning bed. Two arrows choose the shade that a little sun on the bed shows, and a third button switches the lamps on. Then the person
/// in the bed has that shade for half a minute.
/// </summary>
public static class TanningBeds
{
    private const float BUTTON_Y = -48; // pixels
    private const float SECONDS_UNDER_LAMPS = 3;

    // From light to dark, two for each tone of skin that people have. A person can choose between the two that are a little darker than
    // their own skin.
    private static readonly Color[] _shadesForLightSkin = Shades(0xeeb88a, 0xe4a873, 0xd49561, 0xc98754, 0xad7147, 0x9b6341);
    private static readonly Color[] _shadesForDarkSkin = Shades(0x7e4e38, 0x704535, 0x59362a, 0x4b2d23);

    /// <summary>Adds an open bed. Its lid shuts when somebody lies down in it.</summary>
    /// <returns>The holder for the person in the bed.</returns>
    public static Holder AddTanningBed(this Stage room, float x, float y)
    {
        Piece bed = room.AddFurniture("Tanning bed", x, y, shadowRadius: 240).Layers(TanningBedBack);
        Holder berth = bed.AddBed(-92, -116, length: 320)
            .TakesOnly(SocketTagValues.AREA_CHARACTER_LAYING_DOWN, SocketTagValues.AREA_PET_SLEEPING);
        Piece glow = bed.Put(TanningBedGlow, 0, 10).Scaled(1.2f).Glowing();
        Piece openLid = bed.AddGroup("Open lid").Layers(TanningBedLidOpen).WobblesWhenPressed(Sounds.Tap.Metal);
        Piece shutLid = bed.AddGroup("Shut lid").Layers(TanningBedLidClosed).WobblesWhenPressed(Sounds.Tap.Metal);
        berth.ShowsEmptyOrFull(empty: openLid, full: shutLid);
        HideHatIn(berth);
        bed.Put(TanningBedFront).WobblesWhenPressed(Sounds.Tap.Metal);

        CharacterColorChange lamps = bed.Add<CharacterColorChange>();
        lamps.socket = berth.Socket;
        lamps.colorChangeTime = SECONDS_UNDER_LAMPS;
        lamps.colorsWhite = _shadesForLightSkin;
        lamps.colorsBlack = _shadesForDarkSkin;
        lamps.blackCheck = Tones.Cocoa; // skin of this tone or a darker one counts as dark
        lamps.AddButtons(bed);

        Switch shining = bed.AddSwitch().Shows(glow).Shows(bed.AddLight(60, -150, size: 0.8f)).Loops(Sounds.Salon.SunbedLamps);
        bed.When(lamps.onColorChangeStart).TurnsOn(shining).Shakes(shutLid, degrees: 2, SECONDS_UNDER_LAMPS);
        bed.When(lamps.onColorChangeEnd).TurnsOff(shining).Sounds(Sounds.Kitchen.Ding).Puffs(Puff.Sparkles, -92, -190);
        bed.When(lamps.onColorChangeCanceled).TurnsOff(shining);
        return berth;
    }

    /// <summary>
    /// Adds the little sun that shows the chosen shade, an arrow at each side of it, and the button that starts the lamps.
    /// </summary>
    private static void AddButtons(this CharacterColorChange lamps, Piece bed)
    {
        Piece sun = bed.AddGroup("Sun", 122, BUTTON_Y).Layers(TanningPreviewBack);
        Piece shade = sun.Put(TanningPreview).Tinted(_shadesForLightSkin[0]); // until somebody lies down
        sun.Layers(TanningPreviewFace).WobblesWhenPressed(Sounds.Magic.Sparkle);
        lamps.colorSprite = shade.Renderer;

        bed.AddButton(ArrowLeft, ArrowLeftPressed, 66, BUTTON_Y).Sounds(Sounds.Ui.Click).Wobbles(sun)
            .Does(lamps.DecrementColorIndex); // a lighter shade
        bed.AddButton(ArrowRight, ArrowRightPressed, 178, BUTTON_Y).Sounds(Sounds.Ui.Click).Wobbles(sun)
            .Does(lamps.IncrementColorIndex); // a darker shade
        bed.AddButton(TanningStart, TanningStartPressed, 0, BUTTON_Y).Sounds(Sounds.Switch.Button)
            .Does(lamps.SetupCharacter); // switches the lamps on
    }

    /// <summary>Hides the hat of the person in the bed, since it would stick out of the shut lid.</summary>
    private static void HideHatIn(Holder berth)
    {
        SocketElementsHandler handler = berth.Add<SocketElementsHandler>();
        handler.context = SocketElementsHandler.ContextType.OnReceived;
        handler.activatingTags = berth.Socket.tags;
        handler.modules = [new() { tags = [SocketTagValues.CHARACTER_HAT!], effectType = SocketElementsHandlerModule.EffectType.Hide }];
    }

    private static Color[] Shades(params int[] colors) => Array.ConvertAll(colors, rgb => Color.Hex(rgb));
}
