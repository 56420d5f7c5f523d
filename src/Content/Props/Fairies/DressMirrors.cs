using static Content.Pictures.FairyHouse;

namespace Content.Fairies;

/// <summary>Whoever stands before it, fairy or not, gets another dress at each press of a button. Its petals show what there is.</summary>
public static class DressMirrors
{
    private const float MIDDLE = -128; // pixels
    private const float RIM = 90; // pixels
    private const float BUTTONS = 152; // pixels
    private const float UP = -52; // pixels
    private const float PETALS_EVERY = 32; // degrees

    private static readonly Color[] _colours =
        [Color.Hex(0xffcb3d), Color.Hex(0x8fd6a8), Color.Hex(0xf78fb6), Color.Hex(0xa98be8), Color.Hex(0x74bdf0)];

    private static readonly Color _asleep = Color.Hex(0xcfc6dd);

    /// <returns>Where the fairy stands.</returns>
    public static Holder AddDressMirror(this Stage room, float x, float y)
    {
        Piece mirror = room.Stand("Dress mirror", x, y, shadow: 120);
        foreach ((int index, Color colour) in _colours.Index())
        {
            float turn = (index - _colours.Length / 2) * PETALS_EVERY;
            (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(turn));
            mirror.Put(DressPetal, RIM * sin, MIDDLE - RIM * cos).Turned(turn).Scaled(1.3f).Tinted(colour);
        }
        mirror.Layers(DressMirror).Answers(Sounds.Tap.Glass);

        Holder guest = mirror.Footing(34, -20);
        Holder fairy = new Holder(mirror.Thing("Fairy's place", -44, -20), Board.Box(44, -80, 190, 230), LittleFairies.Stand)
            .ByTheFoot().Swapping();

        // They are for a guest, else for the fairy; without anybody, they sleep.
        Piece fairys = mirror.Thing("Without a guest");
        Piece asleep = fairys.Thing("Without anybody");
        foreach ((Picture look, int side) in (ReadOnlySpan<(Picture, int)>)[(DressButtonLeft, -1), (DressButtonRight, 1)])
            asleep.Ornament(look, side * BUTTONS, UP).Tinted(_asleep).Answers(Sounds.Tap.Cushion);
        fairys.AddButtons(fairy, inPlaceOf: asleep);
        mirror.AddButtons(guest, inPlaceOf: fairys);
        return fairy;
    }

    private static void AddButtons(this Piece mirror, Holder place, Piece inPlaceOf)
    {
        CorvelleTwoFairyColorChange dresses = place.Add<CorvelleTwoFairyColorChange>();
        dresses.FairyHolder = place.Socket;
        dresses.Colors = _colours;
        Piece buttons = mirror.Thing("Buttons");
        AddButton(DressButtonLeft, DressButtonLeftPressed, -BUTTONS, dresses.ColorBackwards);
        AddButton(DressButtonRight, DressButtonRightPressed, BUTTONS, dresses.ColorForward);
        place.Works(mirror.Switch().Hides(inPlaceOf).Shows(buttons));
        place.Given.Sounds(Sounds.Magic.Sparkle).Puffs(Puff.Sparkles, 0, -60);

        void AddButton(Picture up, Picture down, float aside, Action change) => buttons.Button(up, down, aside, UP)
            .Does(change).Sounds(Sounds.Magic.Sparkle).Puffs(Puff.Sparkles, -aside, -20);
    }
}
