namespace Framework.Extensions;

// Finds the parts of the body. Content gives them the names that stand here.
public abstract partial class CharacterBase
{
    private const string OUTFIT = "outfit"; // is in the name of each object below which clothes are shown
    private const string TORSO = "Torso Socket";

    // The names of the parts that are at another place while people sit, or while they hold something. Bodies whose arms and legs have no
    // joints lack the parts called "Upper" and "Lower".
    private static readonly string[] _partsOfRightArm =
        ["Arm Right", "Arm Right Upper", "Arm Right Lower", "Hand Right Socket", "Glove Right Socket"];
    private static readonly string[] _partsOfLeftArm =
        ["Arm Left", "Arm Left Upper", "Arm Left Lower", "Hand Left Socket", "Glove Left Socket"];
    private static readonly string[] _partsOfBothArms = [.. _partsOfRightArm, .. _partsOfLeftArm];
    private static readonly string[] _partsOfLegs =
    [
        "Leg Right", "Leg Right Upper", "Leg Right Lower", "Shoe Right Socket",
        "Leg Left", "Leg Left Upper", "Leg Left Lower", "Shoe Left Socket",
    ];

    // CharacterData says where each part is. For those with a collider, it also says how large the collider is.
    private static readonly string[] _partsWithCollider = [TORSO, .. _partsOfBothArms, .. _partsOfLegs];
    private static readonly string[] _partsWithoutCollider = ["Head", "Neck Socket"];

    private Dictionary<string, Transform>? _posableParts; // those of these parts that this body has, by their names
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
    /// <param name="force">Whether to look for the pictures again if they were found before. The movable parts always are.</param>
    public void Init(bool force)
    {
        FindPosableParts();
        if (inited && !force) return;
        inited = true;
        FindPictures();
        FindClothesParents();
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

    private void FindPosableParts()
    {
        syncTargets = [.. _partsWithoutCollider, TORSO]; // nothing reads this, but it is saved
        _posableParts = CharacterData.LoadStateTargets(
            Transform, _partsWithoutCollider, _partsWithCollider, socketData.GetAllSockets());
    }

    /// <summary>Finds the pictures of the body. The torso, an arm or a leg is the parent of the socket on it.</summary>
    private void FindPictures()
    {
        _head = FindPicture(Transform, "head");
        _torso = FindPictureBehind(socketData.outfit, outfitData.torso);
        _rightArm = FindPictureBehind(socketData.handRight, outfitData.armRight);
        _leftArm = FindPictureBehind(socketData.handLeft, outfitData.armLeft);
        _rightLeg = FindPictureBehind(socketData.shoeRight, outfitData.legRight);
        _leftLeg = FindPictureBehind(socketData.shoeLeft, outfitData.legLeft);
        _rightThumb = FindPicture(socketData.handRight, "thumb");
        _leftThumb = FindPicture(socketData.handLeft, "thumb");
    }

    /// <summary>Finds the objects that hold the pictures of clothes. Where there is none, the one that was set before stays.</summary>
    private void FindClothesParents()
    {
        outfitData.torso = FindClothesParent(_torso) ?? outfitData.torso;
        outfitData.armRight = FindClothesParent(_rightArm) ?? outfitData.armRight;
        outfitData.armLeft = FindClothesParent(_leftArm) ?? outfitData.armLeft;
        outfitData.legRight = FindClothesParent(_rightLeg) ?? outfitData.legRight;
        outfitData.legLeft = FindClothesParent(_leftLeg) ?? outfitData.legLeft;
    }

    /// <summary>Finds the object below a part of the body that holds the pictures of clothes.</summary>
    private static Transform? FindClothesParent(SpriteRenderer? part) =>
        part?.Transform.Children.FirstOrDefault(child => HasInName(child, OUTFIT));

    /// <summary>Finds the picture of the part of the body to which a socket belongs.</summary>
    /// <param name="clothesParent">The object that showed clothes on that part so far. It only appears in warnings.</param>
    private SpriteRenderer? FindPictureBehind(Socket? socket, Transform? clothesParent)
    {
        if (socket == null)
        {
            Debug.LogWarning(
                $"Empty startTransform provided! Character: {Name} when searching for {OUTFIT} in {clothesParent}", GameObject);
            return null;
        }
        if (socket.Transform.Parent?.GetComponent<SpriteRenderer>() is { } picture) return picture;
        Debug.LogWarning(
            $"Renderer not found on {socket.Name}! Searching {OUTFIT} in outfit {clothesParent}. Character: {Name}.", GameObject);
        return null;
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

        /// <summary>Returns the sockets whose things are drawn between the parts of the body.</summary>
        public readonly Socket?[] GetSocketsForSubscription(CharacterBase owner)
        {
            bool hasMouth = owner is CharacterController; // a mannequin has none
            return hasMouth ? [neck, hat, wig, mouth, face, shoeRight, shoeLeft] : [neck, hat, wig, face, shoeRight, shoeLeft];
        }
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

        /// <param name="index">Counts the fields above, from 0.</param>
        /// <returns>Null if there is no such field, or if it isn't set.</returns>
        public readonly Transform? GetByIndex(int index) => index switch
        {
            0 => torso,
            1 => armRight,
            2 => armLeft,
            3 => legRight,
            4 => legLeft,
            _ => null,
        };
    }
}
