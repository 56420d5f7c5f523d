using static Content.Pictures.FairyHouse;

namespace Content.Fairies;

/// <summary>Whoever stands before it, fairy or not, gets another dress at each press of a button. Its petals show what there is.</summary>
public static class DressMirrors
{
    private const float MIDDLE = -128, RIM = 90, BUTTONS = 152, UP = -52; // pixels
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

        // Without anybody, the buttons sleep.
        foreach ((Picture look, int side) in (ReadOnlySpan<(Picture, int)>)[(DressButtonLeft, -1), (DressButtonRight, 1)])
            mirror.Ornament(look, side * BUTTONS, UP).Tinted(_asleep).Answers(Sounds.Tap.Cushion);

        Holder guest = AddPlace("Guest's place", 34, SocketTagValues.AREA_CHARACTER_STANDING);
        Holder fairy = AddPlace("Fairy's place", -44, LittleFairies.Stand);
        AddButtons(fairy);
        AddButtons(guest); // over those, and only while somebody is there
        return fairy;

        Holder AddPlace(string name, float aside, SocketTag? who)
        {
            Holder place = new Holder(mirror.Thing(name, aside, -20), Board.Box(-aside, -80, 190, 230), who).ByTheFoot().Swapping();
            place.Given.Sounds(Sounds.Magic.Sparkle).Puffs(Puff.Sparkles, 0, -60);
            return place;
        }

        void AddButtons(Holder place)
        {
            CorvelleTwoFairyColorChange dresses = place.Add<CorvelleTwoFairyColorChange>();
            (dresses.FairyHolder, dresses.Colors) = (place.Socket, _colours);
            Switch isThere = mirror.Switch();
            place.Works(isThere);
            AddButton(DressButtonLeft, DressButtonLeftPressed, -BUTTONS, dresses.ColorBackwards);
            AddButton(DressButtonRight, DressButtonRightPressed, BUTTONS, dresses.ColorForward);

            void AddButton(Picture up, Picture down, float aside, Action change)
            {
                Moment press = mirror.Button(up, down, aside, UP).Does(change).Sounds(Sounds.Magic.Sparkle);
                press.Puffs(Puff.Sparkles, -aside, -20);
                isThere.Shows(press.Owner);
            }
        }
    }
}
