namespace Framework.Extensions;

public enum CharacterGender { Male, Female }

public enum CharacterAge { Adult, Teen, Child, Baby }

/// <summary>
/// All that people of one kind have in common, such as men or baby girls: their voice, the pictures of their arms and legs, and where each
/// part of the body is while they stand and while they sit.
/// </summary>
[Saved]
public partial class CharacterData : DataAsset, ISaveCallbacks
{
    private const int GENDERS = 2;
    private const int BABY_CATEGORY = GENDERS * (int)CharacterAge.Baby;
    private const int EMOTIONS = 6; // the values of CharacterEmotionType

    public CharacterGender gender;
    public CharacterAge age;

    // Nothing reads these three, but they are saved.
    public float bodyScale = 1;
    public float headScale = 1;
    public float nonUniformBodyY;

    public AudioClip?[] emotionsAudio = new AudioClip?[EMOTIONS]; // one for each mood, in the order of CharacterEmotionType

    public StateSprites? standingSprites; // a straight arm, and the leg of somebody who stands
    public StateSprites? sittingSprites; // an arm that is bent to hold something, and the leg of somebody who sits
    public StateSprites? underwearSprites; // on the leg of somebody who stands, and of somebody who sits

    // The four dictionaries below are saved as these arrays: each key belongs to the value at the same index.
    [Saved] private string?[]? standingPositionsKeys;
    [Saved] private ValuePosition[]? standingPositionsValues;
    [Saved] private string?[]? sittingPositionsKeys;
    [Saved] private ValuePosition[]? sittingPositionsValues;
    [Saved] private string?[]? standingCollidersKeys;
    [Saved] private ValueCollider[]? standingCollidersValues;
    [Saved] private string?[]? sittingCollidersKeys;
    [Saved] private ValueCollider[]? sittingCollidersValues;

    // Where each part of the body is, by the part's name. "Positions" are for parts without a collider.
    public Dictionary<string, ValuePosition>? standingPositions = [];
    public Dictionary<string, ValuePosition>? sittingPositions = [];
    public Dictionary<string, ValueCollider>? standingColliders = [];
    public Dictionary<string, ValueCollider>? sittingColliders = [];

    /// <summary>Finds the parts of a body that are at another place while people sit than while they stand.</summary>
    /// <param name="positionNames">The names of the parts that have no collider.</param>
    /// <param name="colliderNames">The names of the parts that may have a collider, whose shape changes too.</param>
    /// <param name="sockets">The sockets of the body. What they hold is no part of it.</param>
    /// <returns>The parts by their names, or null if the body has no parts yet.</returns>
    public static Dictionary<string, Transform>? LoadStateTargets(
        Transform root, IEnumerable<string> positionNames, IEnumerable<string> colliderNames, Socket?[] sockets)
    {
        if (root.ChildCount == 0) return null;
        CharacterController? owner = root.GetComponent<CharacterController>();
        List<string> missingPositions = [.. positionNames];
        List<string> missingColliders = [.. colliderNames];
        Dictionary<string, Transform> targets = [];
        foreach (Transform part in root.GetComponentsBelow<Transform>(includeInactive: true))
        {
            bool isWanted = missingPositions.Contains(part.Name) || missingColliders.Contains(part.Name);
            if (!isWanted) continue;
            if (LoadStateTarget_ExcludeSocketChild(part, sockets)) continue;
            bool isOfSomebodyElse = part.GetComponentAbove<CharacterController>(includeInactive: true) != owner; // such as a baby's
            if (isOfSomebodyElse) continue;

            targets[part.Name] = part;
            missingPositions.Remove(part.Name);
            missingColliders.Remove(part.Name);
        }
        LogMissing(missingPositions, "Position", root);
        LogMissing(missingColliders, "Collider", root);
        return targets;
    }

    /// <summary>Whether the part belongs to something that is worn or held in one of the sockets, and so not to the body.</summary>
    public static bool LoadStateTarget_ExcludeSocketChild(Transform part, Socket?[] sockets) =>
        part.Parent?.GetComponentAbove<Socket>(includeInactive: true) is { } holder && sockets.Contains(holder);

    /// <summary>Whether a part is to be moved.</summary>
    /// <param name="blacklist">The names of parts that stay as they are; null for none.</param>
    /// <param name="whitelist">If this is given, all other parts stay as they are.</param>
    public static bool CheckLoadValidity(string name, string[]? blacklist, string[]? whitelist)
    {
        bool isForbidden = blacklist is not null && blacklist.Contains(name);
        return !isForbidden && (whitelist is null || whitelist.Contains(name));
    }

    /// <summary>
    /// Returns the page of the strip of people that shows this kind: 0 for men, 1 for women, then two pages each for teenagers and
    /// children, and the last for all babies.
    /// </summary>
    public int GetMenuCategory()
    {
        bool isGenderKnown = gender is CharacterGender.Male or CharacterGender.Female; // a save file may hold any number
        if (!isGenderKnown)
        {
            Debug.LogWarning($"{GetType().Name} can not set category for character!", this);
            return Shareable.NO_CATEGORY;
        }
        bool hasPageForEachGender = age is CharacterAge.Adult or CharacterAge.Teen or CharacterAge.Child;
        return hasPageForEachGender ? GENDERS * (int)age + (int)gender : BABY_CATEGORY;
    }

    /// <summary>Puts all parts of a body where they are in a state.</summary>
    public void Load(Dictionary<string, Transform>? targets, CharacterState state) =>
        Load(targets, state, blacklist: null, whitelist: null);

    /// <summary>Puts the parts of a body where they are in a state, but for those in a list.</summary>
    public void LoadWithBlacklist(Dictionary<string, Transform>? targets, CharacterState state, string[] blacklist) =>
        Load(targets, state, blacklist, whitelist: null);

    /// <summary>Puts only the parts in a list where they are in a state.</summary>
    public void LoadWithWhitelist(Dictionary<string, Transform>? targets, CharacterState state, string[] whitelist) =>
        Load(targets, state, blacklist: null, whitelist);

    /// <summary>Puts the parts of a body where they are in a state. In bed, they stay as they are.</summary>
    /// <param name="targets">The parts by their names, from <see cref="LoadStateTargets"/>.</param>
    /// <param name="blacklist">The names of parts that stay as they are.</param>
    /// <param name="whitelist">If this is given, all other parts stay as they are.</param>
    public void Load(Dictionary<string, Transform>? targets, CharacterState state, string[]? blacklist, string[]? whitelist)
    {
        if (targets is null || state.IsLying()) return;
        bool sits = state.IsSeated();
        Dictionary<string, ValuePosition>? positions = sits ? sittingPositions : standingPositions;
        Dictionary<string, ValueCollider>? colliders = sits ? sittingColliders : standingColliders;
        foreach ((string name, Transform part) in targets)
        {
            if (part == null || !CheckLoadValidity(name, blacklist, whitelist)) continue;
            if (positions?.GetValueOrDefault(name) is { } position) position.Apply(part);
            else if (colliders?.GetValueOrDefault(name) is { } collider) collider.Apply(part);
            else Debug.Log($"{(sits ? "Sitting" : "Standing")} key not found: {name}", this);
        }
    }

    /// <summary>Gives an arm, a leg or both the picture for a state. In bed, they keep their pictures.</summary>
    public void LoadSprites(SpriteRenderer? armRenderer, SpriteRenderer? legRenderer, CharacterState state)
    {
        if (state.IsLying()) return;
        StateSprites? sprites = state.IsSeated() ? sittingSprites : standingSprites;
        sprites?.Apply(armRenderer, legRenderer);
    }

    /// <summary>Copies the dictionaries into the arrays that are saved.</summary>
    public void OnBeforeSerialize()
    {
        (standingPositionsKeys, standingPositionsValues) = Flatten(standingPositions);
        (sittingPositionsKeys, sittingPositionsValues) = Flatten(sittingPositions);
        (standingCollidersKeys, standingCollidersValues) = Flatten(standingColliders);
        (sittingCollidersKeys, sittingCollidersValues) = Flatten(sittingColliders);
    }

    /// <summary>Fills the dictionaries from the arrays that were loaded.</summary>
    public void OnAfterDeserialize()
    {
        standingPositions = Rebuild(standingPositionsKeys, standingPositionsValues);
        sittingPositions = Rebuild(sittingPositionsKeys, sittingPositionsValues);
        standingColliders = Rebuild(standingCollidersKeys, standingCollidersValues);
        sittingColliders = Rebuild(sittingCollidersKeys, sittingCollidersValues);
    }

    void ISaveCallbacks.BeforeSave() => OnBeforeSerialize();

    void ISaveCallbacks.AfterLoad() => OnAfterDeserialize();

    private static (string[] Keys, T[] Values) Flatten<T>(Dictionary<string, T>? layout) =>
        layout is null ? ([], []) : ([.. layout.Keys], [.. layout.Values]);

    private static Dictionary<string, T>? Rebuild<T>(string?[]? keys, T[]? values)
    {
        if (keys is null || values is null) return null;
        Dictionary<string, T> layout = [];
        foreach ((string? key, T value) in keys.Zip(values))
        {
            if (!string.IsNullOrEmpty(key)) layout[key] = value; // a save may hold anything
        }
        return layout;
    }

    /// <param name="names">The parts that the body doesn't have. In the log, "unused" means that nothing stands for these names.</param>
    private static void LogMissing(List<string> names, string kind, Transform root)
    {
        if (names.Count > 0)
            Debug.Log($"{names.Count} unused CharacterData {kind} Targets found on {root.Name}\n{string.Join(",", names)}", root);
    }
}
