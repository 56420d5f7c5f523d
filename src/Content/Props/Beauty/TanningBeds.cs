using static Content.Pictures.Salon;

namespace Content.Beauty;

/// <summary>A bed of lamps. Who lies in it has the shade that its little sun shows, for half a minute.</summary>
public static class TanningBeds
{
    private const float BUTTONS = -48;
    private const float TANS_IN = 3; // seconds

    // From light to dark, two for each tone of skin.
    private static readonly Color[] _light = Shades(0xeeb88a, 0xe4a873, 0xd49561, 0xc98754, 0xad7147, 0x9b6341);
    private static readonly Color[] _dark = Shades(0x7e4e38, 0x704535, 0x59362a, 0x4b2d23);

    public static Holder AddTanningBed(this Stage room, float x, float y)
    {
        Piece bed = room.Stand("Tanning bed", x, y, shadow: 240).Layers(TanningBedBack);
        Holder berth = bed.Bed(-92, -116, length: 320)
            .Taking(SocketTagValues.AREA_CHARACTER_LAYING_DOWN, SocketTagValues.AREA_PET_SLEEPING);
        Piece glow = bed.Put(TanningBedGlow, 0, 10).Scaled(1.2f).Glowing();
        Piece open = bed.Thing("Open lid").Layers(TanningBedLidOpen).Answers(Sounds.Tap.Metal);
        Piece shut = bed.Thing("Shut lid").Layers(TanningBedLidClosed).Answers(Sounds.Tap.Metal);
        berth.Looks(empty: open, full: shut);
        TakeHatsOff(berth);
        bed.Put(TanningBedFront).Answers(Sounds.Tap.Metal);

        CharacterColorChange lamps = bed.Add<CharacterColorChange>();
        lamps.socket = berth.Socket;
        lamps.colorChangeTime = TANS_IN;
        lamps.colorsWhite = _light;
        lamps.colorsBlack = _dark;
        lamps.blackCheck = Tones.Cocoa;
        Piece sun = bed.Thing("Sun", 122, BUTTONS).Layers(TanningPreviewBack);
        Piece shade = sun.Put(TanningPreview).Tinted(_light[0]);
        sun.Layers(TanningPreviewFace).Answers(Sounds.Magic.Sparkle);
        lamps.colorSprite = shade.Renderer;

        bed.Button(ArrowLeft, ArrowLeftPressed, 66, BUTTONS).Sounds(Sounds.Ui.Click).Wobbles(sun)
            .Does(lamps.DecrementColorIndex);
        bed.Button(ArrowRight, ArrowRightPressed, 178, BUTTONS).Sounds(Sounds.Ui.Click).Wobbles(sun)
            .Does(lamps.IncrementColorIndex);
        bed.Button(TanningStart, TanningStartPressed, 0, BUTTONS).Sounds(Sounds.Switch.Button).Does(lamps.SetupCharacter);

        Switch shining = bed.Switch().Shows(glow).Shows(bed.Light(60, -150, size: 0.8f)).Loops(Sounds.Salon.Lamps);
        bed.When(lamps.onColorChangeStart).TurnsOn(shining).Shakes(shut, degrees: 2, TANS_IN);
        bed.When(lamps.onColorChangeEnd).TurnsOff(shining).Sounds(Sounds.Kitchen.Ding).Puffs(Puff.Sparkles, -92, -190);
        bed.When(lamps.onColorChangeCanceled).TurnsOff(shining);
        return berth;
    }

    // The lid shuts on them.
    private static void TakeHatsOff(Holder berth)
    {
        SocketElementsHandler lid = berth.Add<SocketElementsHandler>();
        lid.context = SocketElementsHandler.ContextType.OnReceived;
        lid.activatingTags = berth.Socket.tags;
        lid.modules = [new() { tags = [SocketTagValues.CHARACTER_HAT!], effectType = SocketElementsHandlerModule.EffectType.Hide }];
    }

    private static Color[] Shades(params int[] colours) => Array.ConvertAll(colours, rgb => Color.Hex(rgb));
}
