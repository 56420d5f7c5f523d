using static Content.Pictures.FairyHouse;

namespace Content.Fairies;

/// <summary>
/// A mirror with two buttons. Each press gives whoever stands before it, a fairy or a person, another dress. The petals round the mirror
/// show the colours.
/// </summary>
public static class DressMirrors
{
    // Pixels from the foot of the mirror.
    private const float GLASS_Y = -128; // the middle of the glass
    private const float BUTTON_X = 152; // to either side
    private const float BUTTON_Y = -52;

    // Where a fairy and a person stand side by side, before the glass.
    private const float FAIRY_X = -44;
    private const float PERSON_X = 34;
    private const float FEET_Y = -20;

    private const float PETAL_DISTANCE = 90; // pixels from the middle of the glass
    private const float PETAL_ANGLE = 32; // degrees from one petal to the next

    private static readonly Color[] _dressColors =
        [Color.Hex(0xffcb3d), Color.Hex(0x8fd6a8), Color.Hex(0xf78fb6), Color.Hex(0xa98be8), Color.Hex(0x74bdf0)];

    private static readonly Color _greyButtonColor = Color.Hex(0xcfc6dd);

    /// <summary>Adds the mirror, with its foot at this position.</summary>
    /// <returns>The place where a fairy stands.</returns>
    public static Holder AddDressMirror(this Stage room, float x, float y)
    {
        Piece mirror = room.AddFurniture("Dress mirror", x, y, shadowRadius: 120);
        mirror.AddPetals();
        mirror.Layers(DressMirror).WobblesWhenPressed(Sounds.Tap.Glass);

        Holder personPlace = mirror.AddFoothold(PERSON_X, FEET_Y);
        Piece fairySpot = mirror.AddGroup("Fairy's place", FAIRY_X, FEET_Y);
        Rect wholeMirror = Board.Box(-FAIRY_X, -80, width: 190, height: 230); // a fairy may be let go anywhere over it
        Holder fairyPlace = new Holder(fairySpot, wholeMirror, LittleFairies.FairyPlaceTag).HoldsByTheFoot()
            .DropsOldestWhenFull(); // another fairy makes the first one leave

        // There are three pairs of buttons at the same spot, of which one is shown at a time. If a person stands there, the buttons dress
        // that person. If only a fairy does, they dress the fairy. If nobody stands there, they are grey and do nothing.
        Piece shownWithoutPerson = mirror.AddGroup("Without a guest");
        Piece shownWithoutAnybody = shownWithoutPerson.AddGroup("Without anybody");
        shownWithoutAnybody.AddGreyButton(DressButtonLeft, -BUTTON_X);
        shownWithoutAnybody.AddGreyButton(DressButtonRight, BUTTON_X);
        shownWithoutPerson.AddButtons(fairyPlace, inPlaceOf: shownWithoutAnybody);
        mirror.AddButtons(personPlace, inPlaceOf: shownWithoutPerson);
        return fairyPlace;
    }

    /// <summary>Adds a petal of each colour in an arc round the top of the glass, the first one at the left.</summary>
    private static void AddPetals(this Piece mirror)
    {
        foreach ((int index, Color color) in _dressColors.Index())
        {
            float stepsFromTop = index - (_dressColors.Length - 1) / 2f;
            float angle = stepsFromTop * PETAL_ANGLE; // clockwise
            (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(angle));
            mirror.Put(DressPetal, PETAL_DISTANCE * sin, GLASS_Y - PETAL_DISTANCE * cos).Turned(angle).Scaled(1.3f).Tinted(color);
        }
    }

    private static void AddGreyButton(this Piece buttons, Picture look, float x) =>
        buttons.AddOrnament(look, x, BUTTON_Y).Tinted(_greyButtonColor).WobblesWhenPressed(Sounds.Tap.Cushion);

    /// <summary>Adds the two buttons that dress whoever stands in this place. They are shown only while somebody stands there.</summary>
    /// <param name="inPlaceOf">What is hidden while these buttons are shown.</param>
    private static void AddButtons(this Piece mirror, Holder place, Piece inPlaceOf)
    {
        CorvelleTwoFairyColorChange dresser = place.Add<CorvelleTwoFairyColorChange>();
        dresser.FairyHolder = place.Socket; // can hold a person as well
        dresser.Colors = _dressColors;
        Piece buttons = mirror.AddGroup("Buttons");
        AddButton(DressButtonLeft, DressButtonLeftPressed, -BUTTON_X, dresser.ColorBackwards);
        AddButton(DressButtonRight, DressButtonRightPressed, BUTTON_X, dresser.ColorForward);
        place.TurnsOnWhileFull(mirror.AddSwitch().Hides(inPlaceOf).Shows(buttons));
        place.GivenByFinger.Sounds(Sounds.Magic.Sparkle).Puffs(Puff.Sparkles, 0, -60);

        void AddButton(Picture up, Picture down, float x, Action changeDress)
        {
            float middleOfMirror = -x; // from the button
            buttons.AddButton(up, down, x, BUTTON_Y).Does(changeDress).Sounds(Sounds.Magic.Sparkle)
                .Puffs(Puff.Sparkles, middleOfMirror, -20);
        }
    }
}
