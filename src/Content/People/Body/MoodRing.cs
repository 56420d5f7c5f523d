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
    private static readonly float[] _moodAngles = [-80, -48, -16, 16, 48, 80]; // in the order of CharacterEmotionType

    /// <returns>The closed menu.</returns>
    public static ContextMenu AddMoodRing(this Piece root, CharacterController person, CharacterFace face, BodyKind kind)
    {
        Piece owner = root.AddGroup("Menu Emotions").IgnoredByFingers().Glowing();
        SortingGroup group = owner.GetOrAdd<SortingGroup>();
        group.SortingLayerId = SortingLayers.DRAGGABLE;
        group.SortingOrder = SORTING_ORDER;
        Piece ring = owner.AddPivot("Ring", 0, -kind.TorsoHeight - CHIN_TO_MIDDLE).Scaled(RING_SCALE);

        List<ContextMenuModule> buttons = [];
        foreach (CharacterEmotionType mood in Enum.GetValues<CharacterEmotionType>())
            AddButton($"{mood}", _moodAngles[(int)mood]).WireCall(() => face.ChangeEmotion(mood, silent: false));

        // EmotionsMenu shows and hides these by their order.
        AddButton("Baby suit", BABY_SUIT_ANGLE).Wire(person.RemoveOutfitBaby);
        AddButton("Shirt", SHIRT_ANGLE).Wire(person.RemoveOutfitShirt);
        AddButton("Jacket", JACKET_ANGLE).Wire(person.RemoveOutfitJacket);
        AddButton("Pants", PANTS_ANGLE).Wire(person.RemoveOutfitPants);

        ContextMenu menu = owner.Add<ContextMenu>();
        menu.modules = [.. buttons];
        menu.duration = 0.18f; // seconds that each button flies
        menu.sequencing = 0.025f; // seconds from one button to the next
        menu.autoClose = 7; // seconds
        owner.MarkedAsOverlay();
        return menu;

        // Returns the event of a tap on the button.
        FrameworkEvent AddButton(string name, float angle)
        {
            Piece button = ring.Put(ButtonNormal).Named(name).IgnoredByFingers(); // the game's menus give each button its own picture
            CircleCollider2D touchArea = button.Add<CircleCollider2D>();
            touchArea.IsTrigger = true;
            touchArea.Radius = Board.Units(BUTTON_RADIUS);
            button.Add<Clickable>().sortingGroup = group;
            ContextMenuClickable handle = button.Add<ContextMenuClickable>();
            Vector3 place = Vector3.Transform(new Vector3(0, Board.Units(RING_RADIUS), 0), Rotations.AboutZ(-angle));
            buttons.Add(new ContextMenuModule { interactionBase = handle, position = place });
            return handle.tapped;
        }
    }
}
