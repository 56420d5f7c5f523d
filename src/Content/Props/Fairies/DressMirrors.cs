using static Content.Pictures.FairyHouse;

namespace Content.Fairies;

/// <summary>
/// A mirror with two buttons. Each press gives whoever stands before it, a fairy or a person, another dress. The petals round the mirror
/// show the colours.
/// </summary>
public static class DressMirrors
{
    private const float MIDDLE_Y = -128; // pixels from the foot of the mirror up to its middle
    private const float RIM_RADIUS = 90; // pixels
    private const float BUTTON_X = 152; // pixels to either side
    private const float BUTTON_Y = -52; // pixels
    private const float PETAL_ANGLE = 32; // degrees from one petal to the next

    private static readonly Color[] _dressColors =
        [Color.Hex(0xffcb3d), Color.Hex(0x8fd6a8), Color.Hex(0xf78fb6), Color.Hex(0xa98be8), Color.Hex(0x74bdf0)];

    private static readonly Color _sleepingButtonColor = Color.Hex(0xcfc6dd);

    /// <returns>The place where a fairy stands.</returns>
    public static Holder AddDressMirror(this Stage room, float x, float y)
    {
        Piece mirror = room.Stand("Dress mirror", x, y, shadow: 120);
        mirror.AddPetals();
        mirror.Layers(DressMirror).Answers(Sounds.Tap.Glass);

        // A person and a fairy can stand before the mirror, side by side. Another fairy makes the first one leave.
        Holder personPlace = mirror.Footing(34, -20);
        Piece fairySpot = mirror.Thing("Fairy's place", -44, -20);
        Holder fairyPlace = new Holder(fairySpot, Board.Box(44, -80, width: 190, height: 230), LittleFairies.FairyPlaceTag).ByTheFoot().Swapping();

        // There are three pairs of buttons at the same spot, and one pair is shown at a time: the person's if a person is there, else the
        // fairy's if a fairy is there, else grey ones that do nothing.
        Piece shownWithoutPerson = mirror.Thing("Without a guest");
        Piece shownWithoutAnybody = shownWithoutPerson.Thing("Without anybody");
        shownWithoutAnybody.AddSleepingButton(DressButtonLeft, -BUTTON_X);
        shownWithoutAnybody.AddSleepingButton(DressButtonRight, BUTTON_X);
        shownWithoutPerson.AddButtons(fairyPlace, inPlaceOf: shownWithoutAnybody);
        mirror.AddButtons(personPlace, inPlaceOf: shownWithoutPerson);
        return fairyPlace;
    }

    private static void AddPetals(this Piece mirror)
    {
        foreach ((int index, Color color) in _dressColors.Index())
        {
            float angle = (index - _dressColors.Length / 2) * PETAL_ANGLE;
            (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(angle));
            mirror.Put(DressPetal, RIM_RADIUS * sin, MIDDLE_Y - RIM_RADIUS * cos).Turned(angle).Scaled(1.3f).Tinted(color);
        }
    }

    private static void AddSleepingButton(this Piece buttons, Picture look, float x) =>
        buttons.Ornament(look, x, BUTTON_Y).Tinted(_sleepingButtonColor).Answers(Sounds.Tap.Cushion);

    /// <summary>Adds the buttons that dress whoever is in a place. They are there only while somebody is.</summary>
    /// <param name="inPlaceOf">What is hidden while these buttons are there.</param>
    private static void AddButtons(this Piece mirror, Holder place, Piece inPlaceOf)
    {
        CorvelleTwoFairyColorChange dresses = place.Add<CorvelleTwoFairyColorChange>();
        dresses.FairyHolder = place.Socket;
        dresses.Colors = _dressColors;
        Piece buttons = mirror.Thing("Buttons");
        AddButton(DressButtonLeft, DressButtonLeftPressed, -BUTTON_X, dresses.ColorBackwards);
        AddButton(DressButtonRight, DressButtonRightPressed, BUTTON_X, dresses.ColorForward);
        place.TurnsOnWhileFull(mirror.Switch().Hides(inPlaceOf).Shows(buttons));
        place.GivenByFinger.Sounds(Sounds.Magic.Sparkle).Puffs(Puff.Sparkles, 0, -60);

        void AddButton(Picture up, Picture down, float x, Action change) => buttons.Button(up, down, x, BUTTON_Y)
            .Does(change).Sounds(Sounds.Magic.Sparkle).Puffs(Puff.Sparkles, -x, -20); // the sparkles fly up in the middle
    }
}
