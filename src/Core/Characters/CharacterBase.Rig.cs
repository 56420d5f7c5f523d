namespace Framework.Extensions;

// Finding the parts of the body by their names. "Right" is the person's right, on the left of the picture.
public abstract partial class CharacterBase
{
    private const string OUTFIT = "outfit";

    private static readonly string[] _positionNames = ["Head", "Neck Socket"];
    private static readonly string[] _colliderNames =
    [
        "Torso Socket", "Arm Right Upper", "Arm Right Lower", "Arm Left Upper", "Arm Left Lower",
        "Leg Right Upper", "Leg Right Lower", "Leg Left Upper", "Leg Left Lower",
        "Hand Right Socket", "Hand Left Socket", "Glove Right Socket", "Glove Left Socket",
        "Arm Right", "Arm Left", "Leg Right", "Leg Left", "Shoe Right Socket", "Shoe Left Socket",
    ];
    private static readonly string[] _rightHandComponents =
        ["Arm Right", "Arm Right Upper", "Arm Right Lower", "Hand Right Socket", "Glove Right Socket"];
    private static readonly string[] _leftHandComponents =
        ["Arm Left", "Arm Left Upper", "Arm Left Lower", "Hand Left Socket", "Glove Left Socket"];
    private static readonly string[] _bothHandsComponents = [.. _rightHandComponents, .. _leftHandComponents];

    private Dictionary<string, Transform>? stateTargets;
    private SpriteRenderer? headRenderer;
    private SpriteRenderer? torsoRenderer;
    private SpriteRenderer? armRightRenderer;
    private SpriteRenderer? armLeftRenderer;
    private SpriteRenderer? legRightRenderer;
    private SpriteRenderer? legLeftRenderer;
    // Over what the hands hold.
    private SpriteRenderer? thumbRightRenderer;
    private SpriteRenderer? thumbLeftRenderer;

    public SpriteRenderer? Head => headRenderer.OrNone();

    public SpriteRenderer? Torso => torsoRenderer.OrNone();

    public SpriteRenderer? ArmRight => armRightRenderer.OrNone();

    public SpriteRenderer? ArmLeft => armLeftRenderer.OrNone();

    public SpriteRenderer? LegRight => legRightRenderer.OrNone();

    public SpriteRenderer? LegLeft => legLeftRenderer.OrNone();

    public void Init(bool force)
    {
        LoadStateTargets();
        if (inited && !force) return;
        inited = true;
        headRenderer = FindPicture(Transform, "head");
        torsoRenderer = BindPart(socketData.outfit, ref outfitData.torso);
        armRightRenderer = BindPart(socketData.handRight, ref outfitData.armRight);
        armLeftRenderer = BindPart(socketData.handLeft, ref outfitData.armLeft);
        legRightRenderer = BindPart(socketData.shoeRight, ref outfitData.legRight);
        legLeftRenderer = BindPart(socketData.shoeLeft, ref outfitData.legLeft);
        thumbRightRenderer = FindPicture(socketData.handRight, "thumb");
        thumbLeftRenderer = FindPicture(socketData.handLeft, "thumb");
    }

    /// <summary>The first of its own, shown or not: never the face or the hair of the baby on its arm.</summary>
    public T? FindOwn<T>() where T : Component => FindOwn<T>(Transform, static _ => true);

    /// <summary>The first picture of its own, at or below a part, that has the word in its name.</summary>
    protected SpriteRenderer? FindPicture(SceneObject? below, string word) =>
        below == null ? null : FindOwn<SpriteRenderer>(below.Transform, picture => IsCalled(picture, word));

    private static bool IsCalled(Object part, string word) => part.Name.Contains(word, StringComparison.OrdinalIgnoreCase);

    private T? FindOwn<T>(Transform part, Predicate<T> fits) where T : Component
    {
        if (part != Transform && part.GetComponent<SocketHandlerBase>() is not null) return null;
        if (part.GetComponent<T>() is { } own && fits(own)) return own;
        for (int i = 0; i < part.ChildCount; i++)
        {
            if (FindOwn(part.GetChild(i), fits) is { } found) return found;
        }
        return null;
    }

    private void LoadStateTargets()
    {
        syncTargets = [.. _positionNames, _colliderNames[0]];
        stateTargets = CharacterData.LoadStateTargets(Transform, _positionNames, _colliderNames, socketData.GetAllSockets());
    }

    /// <summary>The picture that the socket hangs on; its child that takes the clothes is noted.</summary>
    private SpriteRenderer? BindPart(Socket? socket, ref Transform? outfitPart)
    {
        if (socket == null)
        {
            Debug.LogWarning(
                $"Empty startTransform provided! Character: {Name} when searching for {OUTFIT} in {outfitPart}", GameObject);
            return null;
        }
        if (socket.Transform.Parent?.GetComponent<SpriteRenderer>() is not { } picture)
        {
            Debug.LogWarning(
                $"Renderer not found on {socket.Name}! Searching {OUTFIT} in outfit {outfitPart}. Character: {Name}.",
                GameObject);
            return null;
        }
        outfitPart = picture.Transform.Children.FirstOrDefault(child => IsCalled(child, OUTFIT)) ?? outfitPart;
        return picture;
    }

    /// <summary>The places on a body that take things.</summary>
    [Saved]
    public struct SocketData
    {
        public Socket? outfit;
        public Socket? neck;
        public Socket? hat;
        public Socket? wig;
        public Socket? mouth;
        public Socket? face;
        public Socket? handRight;
        public Socket? handLeft;
        public Socket? shoeRight;
        public Socket? shoeLeft;
        public Socket? gloveRight;
        public Socket? gloveLeft;

        public readonly Socket?[] GetAllSockets() =>
            [outfit, neck, hat, wig, mouth, face, handRight, handLeft, shoeRight, shoeLeft, gloveRight, gloveLeft];

        /// <summary>Those whose items are drawn as parts of the body.</summary>
        public readonly Socket?[] GetSocketsForSubscription(CharacterBase owner) => owner is CharacterController
            ? [neck, hat, wig, mouth, face, shoeRight, shoeLeft]
            : [neck, hat, wig, face, shoeRight, shoeLeft];
    }

    /// <summary>The objects under which the pictures of worn clothes hang.</summary>
    [Saved]
    public struct OutfitData
    {
        public Transform? torso;
        public Transform? armRight;
        public Transform? armLeft;
        public Transform? legRight;
        public Transform? legLeft;

        private Transform?[]? _all;

        public Transform? GetByIndex(int index) =>
            (_all ??= [torso, armRight, armLeft, legRight, legLeft]).ElementAtOrDefault(index);
    }
}
