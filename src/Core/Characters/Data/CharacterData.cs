namespace Framework.Extensions;

public enum CharacterGender { Male, Female }

public enum CharacterAge { Adult, Teen, Child, Baby }

/// <summary>One kind of person: voice, pictures of the limbs, and where each part of the body is, standing and sitting.</summary>
[Saved]
public partial class CharacterData : DataAsset, ISaveCallbacks
{
    private const int BABIES = 6;
    private const int EMOTIONS = 6;
    // Of one length.
    private const string POSITION_PREFIX = "P ";
    private const string COLLIDER_PREFIX = "C ";

    public CharacterGender gender;
    public CharacterAge age;
    // Only the save format asks for them.
    public float bodyScale = 1;
    public float headScale = 1;
    public float nonUniformBodyY;
    public AudioClip?[] emotionsAudio = new AudioClip?[EMOTIONS];
    // Arm and leg; the sitting arm is that of a full hand.
    public StateSprites? standingSprites;
    public StateSprites? sittingSprites;
    public StateSprites? underwearSprites; // of the leg, standing and sitting
    [Saved] private string?[]? standingPositionsKeys;
    [Saved] private ValuePosition[]? standingPositionsValues;
    [Saved] private string?[]? sittingPositionsKeys;
    [Saved] private ValuePosition[]? sittingPositionsValues;
    [Saved] private string?[]? standingCollidersKeys;
    [Saved] private ValueCollider[]? standingCollidersValues;
    [Saved] private string?[]? sittingCollidersKeys;
    [Saved] private ValueCollider[]? sittingCollidersValues;

    // By the name of the part.
    public Dictionary<string, ValuePosition>? standingPositions = [];
    public Dictionary<string, ValuePosition>? sittingPositions = [];
    public Dictionary<string, ValueCollider>? standingColliders = [];
    public Dictionary<string, ValueCollider>? sittingColliders = [];

    /// <summary>The parts of a body that layouts move, under their names with "P " or "C " before them.</summary>
    public static Dictionary<string, Transform>? LoadStateTargets(
        Transform root, IEnumerable<string> positionNames, IEnumerable<string> colliderNames, Socket?[] sockets)
    {
        if (root.ChildCount == 0) return null;
        CharacterController? owner = root.GetComponent<CharacterController>();
        List<string> positions = [.. positionNames];
        List<string> colliders = [.. colliderNames];
        Dictionary<string, Transform> targets = [];
        foreach (Transform part in root.GetComponentsBelow<Transform>(includeInactive: true))
        {
            List<string> names = positions.Contains(part.Name) ? positions : colliders;
            if (!names.Contains(part.Name) || LoadStateTarget_ExcludeSocketChild(part, sockets)) continue;
            if (part.GetComponentAbove<CharacterController>(includeInactive: true) != owner) continue;
            targets[(names == positions ? POSITION_PREFIX : COLLIDER_PREFIX) + part.Name] = part;
            names.Remove(part.Name);
        }
        LogUnused(positions, "Position", root);
        LogUnused(colliders, "Collider", root);
        return targets;
    }

    /// <summary>Whether the part belongs to something that is worn or held in one of the sockets.</summary>
    public static bool LoadStateTarget_ExcludeSocketChild(Transform part, Socket?[] sockets) =>
        part.Parent?.GetComponentAbove<Socket>(includeInactive: true) is { } holder && sockets.Contains(holder);

    public static bool CheckLoadValidity(string name, string[]? blacklist, string[]? whitelist) =>
        (whitelist?.Contains(name) ?? true) && !(blacklist?.Contains(name) ?? false);

    /// <summary>The page of the character menu: men, women, then teenagers and children likewise, then all babies.</summary>
    public int GetMenuCategory()
    {
        if (gender is CharacterGender.Male or CharacterGender.Female)
            return age is >= CharacterAge.Adult and < CharacterAge.Baby ? 2 * (int)age + (int)gender : BABIES;
        Debug.LogWarning($"{GetType().Name} can not set category for character!", this);
        return Shareable.NO_CATEGORY;
    }

    public void Load(Dictionary<string, Transform>? targets, CharacterState state) => Load(targets, state, null, null);

    public void LoadWithBlacklist(Dictionary<string, Transform>? targets, CharacterState state, string[] blacklist) =>
        Load(targets, state, blacklist, null);

    public void LoadWithWhitelist(Dictionary<string, Transform>? targets, CharacterState state, string[] whitelist) =>
        Load(targets, state, null, whitelist);

    /// <summary>Puts the parts where they are in that state.</summary>
    public void Load(Dictionary<string, Transform>? targets, CharacterState state, string[]? blacklist, string[]? whitelist)
    {
        if (targets is null || state.IsLying()) return;
        bool sits = state.IsSeated();
        Dictionary<string, ValuePosition>? positions = sits ? sittingPositions : standingPositions;
        Dictionary<string, ValueCollider>? colliders = sits ? sittingColliders : standingColliders;
        foreach ((string key, Transform part) in targets)
        {
            string name = key[POSITION_PREFIX.Length..];
            if (part == null || !CheckLoadValidity(name, blacklist, whitelist)) continue;
            if (positions?.GetValueOrDefault(name) is { } position) position.Apply(part);
            else if (colliders?.GetValueOrDefault(name) is { } collider) collider.Apply(part);
            else Debug.Log($"{(sits ? "Sitting" : "Standing")} key not found: {name}", this);
        }
    }

    public void LoadSprites(SpriteRenderer? armRenderer, SpriteRenderer? legRenderer, CharacterState state)
    {
        if (!state.IsLying()) (state.IsSeated() ? sittingSprites : standingSprites)?.Apply(armRenderer, legRenderer);
    }

    public void OnBeforeSerialize()
    {
        (standingPositionsKeys, standingPositionsValues) = Flatten(standingPositions);
        (sittingPositionsKeys, sittingPositionsValues) = Flatten(sittingPositions);
        (standingCollidersKeys, standingCollidersValues) = Flatten(standingColliders);
        (sittingCollidersKeys, sittingCollidersValues) = Flatten(sittingColliders);
    }

    public void OnAfterDeserialize()
    {
        standingPositions = Rebuild(standingPositionsKeys, standingPositionsValues);
        sittingPositions = Rebuild(sittingPositionsKeys, sittingPositionsValues);
        standingColliders = Rebuild(standingCollidersKeys, standingCollidersValues);
        sittingColliders = Rebuild(sittingCollidersKeys, sittingCollidersValues);
    }

    void ISaveCallbacks.BeforeSave() => OnBeforeSerialize();

    void ISaveCallbacks.AfterLoad() => OnAfterDeserialize();

    private static (string?[] Keys, T[] Values) Flatten<T>(Dictionary<string, T>? layout)
    {
        var keys = new string?[layout?.Count ?? 0];
        var values = new T[keys.Length];
        foreach ((int i, (string key, T value)) in (layout ?? []).Where(entry => entry.Key != "").Index())
        {
            keys[i] = key;
            values[i] = value;
        }
        return (keys, values);
    }

    private static Dictionary<string, T>? Rebuild<T>(string?[]? keys, T[]? values)
    {
        if (keys is null || values is null) return null;
        Dictionary<string, T> layout = [];
        foreach ((string? key, T value) in keys.Zip(values))
        {
            if (!string.IsNullOrEmpty(key)) layout[key] = value;
        }
        return layout;
    }

    private static void LogUnused(List<string> names, string kind, Transform root)
    {
        if (names.Count > 0)
            Debug.Log($"{names.Count} unused CharacterData {kind} Targets found on {root.Name}\n{string.Join(",", names)}", root);
    }
}
