using static Content.Pictures.Ui;

namespace Content;

/// <summary>The buttons that spring out of a tapped person: six moods round the head, and the garments to take off.</summary>
internal static class MoodRing
{
    // The radii before scaling.
    private const float SIZE = 0.8f;
    private const float RADIUS = 205;
    private const float BUTTON_RADIUS = 52;
    private const float HEAD_MIDDLE = 60;
    private const int BEFORE_ALL = 32500;

    // Degrees clockwise from straight up. A baby suit is never worn with a shirt, and takes its place.
    private static readonly float[] _places = [-80, -48, -16, 16, 48, 80, -116, -116, 116, 148];

    public static ContextMenu AddMoodRing(this Piece root, CharacterController person, CharacterFace face, BodyKind kind)
    {
        Piece owner = root.Thing("Menu Emotions").IgnoredByFingers().Glowing();
        SortingGroup group = owner.GetOrAdd<SortingGroup>();
        group.SortingLayerId = SortingLayers.DRAGGABLE;
        group.SortingOrder = BEFORE_ALL;
        Piece ring = owner.Joint("Ring", 0, -kind.TorsoHeight - HEAD_MIDDLE).Scaled(SIZE);

        List<ContextMenuModule> buttons = [];
        foreach (CharacterEmotionType mood in Enum.GetValues<CharacterEmotionType>())
            Button($"{mood}").WireCall(() => face.ChangeEmotion(mood, silent: false));
        Button("Baby suit").Wire(person.RemoveOutfitBaby);
        Button("Shirt").Wire(person.RemoveOutfitShirt);
        Button("Jacket").Wire(person.RemoveOutfitJacket);
        Button("Pants").Wire(person.RemoveOutfitPants);

        ContextMenu menu = owner.Add<ContextMenu>();
        menu.modules = [.. buttons];
        menu.duration = 0.18f;
        menu.sequencing = 0.025f;
        menu.autoClose = 7;
        owner.OverTheRoom();
        return menu;

        // The menu manager gives each its picture.
        FrameworkEvent Button(string name)
        {
            Piece button = ring.Put(ButtonNormal).Named(name).IgnoredByFingers();
            CircleCollider2D reach = button.Add<CircleCollider2D>();
            reach.IsTrigger = true;
            reach.Radius = Board.Units(BUTTON_RADIUS);
            button.Add<Clickable>().sortingGroup = group;
            ContextMenuClickable handle = button.Add<ContextMenuClickable>();
            Vector3 place = Vector3.Transform(new Vector3(0, Board.Units(RADIUS), 0), Rotations.AboutZ(-_places[buttons.Count]));
            buttons.Add(new ContextMenuModule { interactionBase = handle, position = place });
            return handle.tapped;
        }
    }
}
