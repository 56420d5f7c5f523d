using static Content.Pictures.Ui;

namespace Content;

/// <summary>
/// The buttons that fly out round a tapped person: six moods round the head, and one button for each garment that can be taken off.
/// </summary>
internal static class MoodRing
{
    // Pixels, before the ring is scaled.
    private const float RING_RADIUS = 205;
    private const float BUTTON_RADIUS = 52;

    private const float RING_SCALE = 0.8f;
    private const float CHIN_TO_MIDDLE = 60; // pixels from the chin up to the middle of the ring
    private const int SORTING_ORDER = 32500; // in front of everything in the room

    // Where the buttons are on the ring, in degrees clockwise from straight up.
    private const float SHIRT_ANGLE = -116;
    private const float BABY_SUIT_ANGLE = SHIRT_ANGLE; // nobody wears both
    private const float JACKET_ANGLE = 116;
    private const float PANTS_ANGLE = 148;
    private static readonly (CharacterEmotionType Mood, float Angle)[] _moods =
    [
        (CharacterEmotionType.Laugh, -80),
        (CharacterEmotionType.Smile, -48),
        (CharacterEmotionType.Normal, -16),
        (CharacterEmotionType.Wonder, 16),
        (CharacterEmotionType.Angry, 48),
        (CharacterEmotionType.Cry, 80),
    ];

    /// <returns>The closed menu.</returns>
    public static ContextMenu AddMoodRing(this Piece root, CharacterController person, CharacterFace face, BodyKind kind)
    {
        Piece owner = root.AddGroup("Menu Emotions").IgnoredByFingers().Glowing();
        SortingGroup group = owner.GetOrAdd<SortingGroup>();
        group.SortingLayerId = SortingLayers.DRAGGABLE;
        group.SortingOrder = SORTING_ORDER;
        Piece ring = owner.AddPivot("Ring", 0, -kind.TorsoHeight - CHIN_TO_MIDDLE).Scaled(RING_SCALE);

        // The order matters. MenuManagerData gives the buttons their pictures: first those of the moods, in the order of
        // CharacterEmotionType, and then those of the garments. EmotionsMenu shows and hides the latter.
        List<ContextMenuModule> buttons = [];
        foreach ((CharacterEmotionType mood, float angle) in _moods)
        {
            ContextMenuModule button = AddButton(ring, group, $"{mood}", angle);
            button.interactionBase!.tapped.WireCall(() => face.ChangeEmotion(mood, silent: false));
            buttons.Add(button);
        }

        (string Name, float Angle, Action TakeOff)[] garments =
        [
            ("Baby suit", BABY_SUIT_ANGLE, person.RemoveOutfitBaby),
            ("Shirt", SHIRT_ANGLE, person.RemoveOutfitShirt),
            ("Jacket", JACKET_ANGLE, person.RemoveOutfitJacket),
            ("Pants", PANTS_ANGLE, person.RemoveOutfitPants),
        ];
        foreach ((string name, float angle, Action takeOff) in garments)
        {
            ContextMenuModule button = AddButton(ring, group, name, angle);
            button.interactionBase!.tapped.Wire(takeOff);
            buttons.Add(button);
        }

        ContextMenu menu = owner.Add<ContextMenu>();
        menu.modules = [.. buttons];
        menu.duration = 0.18f; // seconds that each button flies
        menu.sequencing = 0.025f; // seconds from one button to the next
        menu.autoClose = 7; // seconds
        owner.MarkedAsOverlay();
        return menu;
    }

    private static ContextMenuModule AddButton(Piece ring, SortingGroup group, string name, float angle)
    {
        Piece button = ring.Put(ButtonNormal).Named(name).IgnoredByFingers(); // the picture is replaced when the person appears
        CircleCollider2D touchArea = button.Add<CircleCollider2D>();
        touchArea.IsTrigger = true;
        touchArea.Radius = Board.Units(BUTTON_RADIUS);
        button.Add<Clickable>().sortingGroup = group;

        var top = new Vector3(0, Board.Units(RING_RADIUS), 0);
        return new ContextMenuModule
        {
            interactionBase = button.Add<ContextMenuClickable>(),
            position = Vector3.Transform(top, Rotations.AboutZ(-angle)),
        };
    }
}
