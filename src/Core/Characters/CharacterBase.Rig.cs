namespace Framework.Extensions;

// Finds the parts of the body. Content gives them the names that stand here.
public abstract partial class CharacterBase
{
    private const string OUTFIT = "outfit"; // is in the name of each object below which clothes are shown

    private static readonly string[] _partsWithoutCollider = ["Head", "Neck Socket"];
    private static readonly string[] _partsWithCollider =
    [
        "Torso Socket", "Arm Right Upper", "Arm Right Lower", "Arm Left Upper", "Arm Left Lower",
        "Leg Right Upper", "Leg Right Lower", "Leg Left Upper", "Leg Left Lower",
        "Hand Right Socket", "Hand Left Socket", "Glove Right Socket", "Glove Left Socket",
        "Arm Right", "Arm Left", "Leg Right", "Leg Left", "Shoe Right Socket", "Shoe Left Socket",
    ];
    private static readonly string[] _partsOfRightArm =
        ["Arm Right", "Arm Right Upper", "Arm Right Lower", "Hand Right Socket", "Glove Right Socket"];
    private static readonly string[] _partsOfLeftArm =
        ["Arm Left", "Arm Left Upper", "Arm Left Lower", "Hand Left Socket", "Glove Left Socket"];
    private static readonly string[] _partsOfBothArms = [.. _partsOfRightArm, .. _partsOfLeftArm];

    private Dictionary<string, Transform>? _posableParts; // see CharacterData.LoadStateTargets
    private SpriteRenderer? _head;
    private SpriteRenderer? _torso;
    private SpriteRenderer? _rightArm;
    private SpriteRenderer? _leftArm;
    private SpriteRenderer? _rightLeg;
    private SpriteRenderer? _leftLeg;

    // The thumbs are drawn over what the hands hold.
    private SpriteRenderer? _rightThumb;
    private SpriteRenderer? _leftThumb;

    public SpriteRenderer? Head => _head.OrNone();

    public SpriteRenderer? Torso => _torso.OrNone();

    public SpriteRenderer? ArmRight => _rightArm.OrNone();

    public SpriteRenderer? ArmLeft => _leftArm.OrNone();

    public SpriteRenderer? LegRight => _rightLeg.OrNone();

    public SpriteRenderer? LegLeft => _leftLeg.OrNone();

    /// <summary>Finds the parts of the body.</summary>
    /// <param name="force">Whether to look for the pictures again if they were found before.</param>
    public void Init(bool force)
    {
        LoadStateTargets();
        if (inited && !force) return;
        inited = true;
        _head = FindPicture(Transform, "head");
        _torso = FindPictureBehind(socketData.outfit, ref outfitData.torso);
        _rightArm = FindPictureBehind(socketData.handRight, ref outfitData.armRight);
        _leftArm = FindPictureBehind(socketData.handLeft, ref outfitData.armLeft);
        _rightLeg = FindPictureBehind(socketData.shoeRight, ref outfitData.legRight);
        _leftLeg = FindPictureBehind(socketData.shoeLeft, ref outfitData.legLeft);
        _rightThumb = FindPicture(socketData.handRight, "thumb");
        _leftThumb = FindPicture(socketData.handLeft, "thumb");
    }

    /// <summary>
    /// Finds a component of this body, whether it is active or not. What the body wears and holds is left out: a baby on its arm has a face
    /// and hair too.
    /// </summary>
    public T? FindOwn<T>() where T : Component => FindOwn<T>(Transform, static _ => true);

    /// <summary>Finds the first picture of this body, at a part or below it, that has a word in its name.</summary>
    protected SpriteRenderer? FindPicture(SceneObject? part, string word) =>
        part == null ? null : FindOwn<SpriteRenderer>(part.Transform, picture => HasInName(picture, word));

    private static bool HasInName(Object part, string word) => part.Name.Contains(word, StringComparison.OrdinalIgnoreCase);

    private T? FindOwn<T>(Transform part, Predicate<T> fits) where T : Component
    {
        bool isWornOrHeld = part != Transform && part.GetComponent<SocketHandlerBase>() is not null;
        if (isWornOrHeld) return null;
        if (part.GetComponent<T>() is { } own && fits(own)) return own;
        for (int i = 0; i < part.ChildCount; i++)
        {
            if (FindOwn(part.GetChild(i), fits) is { } found) return found;
        }
        return null;
    }

    private void LoadStateTargets()
    {
        syncTargets = [.. _partsWithoutCollider, _partsWithCollider[0]];
        _posableParts = CharacterData.LoadStateTargets(
            Transform, _partsWithoutCollider, _partsWithCollider, socketData.GetAllSockets());
    }

    /// <summary>Finds the picture of the part of the body to which a socket belongs.</summary>
    /// <param name="clothesParent">Is set to the object below that part that holds the pictures of clothes, if there is one.</param>
    private SpriteRenderer? FindPictureBehind(Socket? socket, ref Transform? clothesParent)
    {
        if (socket == null)
        {
            Debug.LogWarning(
                $"Empty startTransform provided! Character: {Name} when searching for {OUTFIT} in {clothesParent}", GameObject);
            return null;
        }
        if (socket.Transform.Parent?.GetComponent<SpriteRenderer>() is not { } picture)
        {
            Debug.LogWarning(
                $"Renderer not found on {socket.Name}! Searching {OUTFIT} in outfit {clothesParent}. Character: {Name}.",
                GameObject);
            return null;
        }
        clothesParent = picture.Transform.Children.FirstOrDefault(child => HasInName(child, OUTFIT)) ?? clothesParent;
        return picture;
    }

    /// <summary>The sockets of a body, which take what it wears and holds.</summary>
    [Saved]
    public struct SocketData
    {
        public Socket? outfit; // for all clothes of the torso, the arms and the legs
        public Socket? neck;
        public Socket? hat;
        public Socket? wig;
        public Socket? mouth;
        public Socket? face; // for glasses and masks
        public Socket? handRight;
        public Socket? handLeft;
        public Socket? shoeRight;
        public Socket? shoeLeft;
        public Socket? gloveRight;
        public Socket? gloveLeft;

        public readonly Socket?[] GetAllSockets() =>
            [outfit, neck, hat, wig, mouth, face, handRight, handLeft, shoeRight, shoeLeft, gloveRight, gloveLeft];

        /// <summary>Returns the sockets whose things are drawn between the parts of the body. Only people have a mouth.</summary>
        public readonly Socket?[] GetSocketsForSubscription(CharacterBase owner) => owner is CharacterController
            ? [neck, hat, wig, mouth, face, shoeRight, shoeLeft]
            : [neck, hat, wig, face, shoeRight, shoeLeft];
    }

    /// <summary>The objects on a body below which the pictures of worn clothes are shown.</summary>
    [Saved]
    public struct OutfitData
    {
        public Transform? torso;
        public Transform? armRight;
        public Transform? armLeft;
        public Transform? legRight;
        public Transform? legLeft;

        private Transform?[]? _all;

        /// <param name="index">Counts the fields above, from 0.</param>
        public Transform? GetByIndex(int index) =>
            (_all ??= [torso, armRight, armLeft, legRight, legLeft]).ElementAtOrDefault(index);
    }
}
