using static Content.Pictures.FairyHouse;

namespace Content.Fairies;

/// <summary>A fairy who stands before it gets another dress at each press of a button. Its petals show what there is.</summary>
public static class DressMirrors
{
    private const float MIDDLE = -128, RIM = 90; // pixels
    private const float PETALS_EVERY = 32;       // degrees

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

        Holder place = new Holder(mirror.Thing("Fairy's place", 0, -20), Board.Box(0, -80, 190, 230), LittleFairies.Stand)
            .ByTheFoot().Swapping();
        place.Given.Sounds(Sounds.Magic.Sparkle).Puffs(Puff.Sparkles, 0, -60);

        CorvelleTwoFairyColorChange dresses = mirror.Add<CorvelleTwoFairyColorChange>();
        (dresses.FairyHolder, dresses.Colors) = (place.Socket, _colours);
        Switch isAwake = mirror.Switch();
        place.Works(isAwake);
        AddButton(DressButtonLeft, DressButtonLeftPressed, -152, dresses.ColorBackwards);
        AddButton(DressButtonRight, DressButtonRightPressed, 152, dresses.ColorForward);
        return place;

        // Without a fairy, the buttons sleep.
        void AddButton(Picture up, Picture down, float aside, Action change)
        {
            Piece asleep = mirror.Ornament(up, aside, -52).Tinted(_asleep);
            asleep.Answers(Sounds.Tap.Cushion);
            Moment press = mirror.Button(up, down, aside, -52).Does(change).Sounds(Sounds.Magic.Sparkle);
            press.Puffs(Puff.Sparkles, -aside, -20);
            isAwake.Hides(asleep).Shows(press.Owner);
        }
    }
}
