namespace Framework.Extensions;

/// <summary>
/// The hunt for five keys, which are hidden in five rooms. Only one of them can be found at a time. When the child takes it, the next one
/// appears in another room.
/// </summary>
/// <remarks>The hunt is no part of a room. So it saves its progress in the preferences.</remarks>
[Saved]
public class KeyManager : Prop
{
    private const string PROGRESS = "KeyHunt"; // names a text with the flags of all keys, one after another
    private const char YES = '1';
    private const char NO = '0';

    public KeyWatcher key1 = new();
    public KeyWatcher key2 = new();
    public KeyWatcher key3 = new();
    public KeyWatcher key4 = new();
    public KeyWatcher key5 = new();

    private KeyWatcher[] _keys = []; // the five above; empty until Start
    private RoomManager? _rooms;

    /// <summary>Whether any key has appeared yet.</summary>
    public bool HasBeenGenerated => Array.Exists(_keys, key => key.hasBeenGenerated);

    /// <summary>Whether any key has still to appear.</summary>
    public bool CanGenerate => Array.Exists(_keys, key => !key.hasBeenGenerated);

    protected override void WhenCreated()
    {
        _rooms = ManagerRunner.Find<RoomManager>();
        if (_rooms is null) return;
        _rooms.OnAfterReset += StartOver;
        WhenGone(() => _rooms.OnAfterReset -= StartOver);
        WhenLoaded(RoomManager_OnRoomLoaded);
        BeforeSave(() => Preferences.SetText(PROGRESS, string.Concat(_keys.Select(key => key.Flags))));
    }

    protected override void Start()
    {
        _keys = [key1, key2, key3, key4, key5];
        string progress = Preferences.GetText(PROGRESS);
        foreach ((KeyWatcher key, char[] flags) in _keys.Zip(progress.Chunk(KeyWatcher.FLAG_COUNT))) key.Flags = new string(flags);
        if (!HasBeenGenerated) LetNextKeyAppear();
    }

    /// <summary>Returns the key that can be found now, or null once all were taken.</summary>
    public KeyWatcher? GetGeneratedKey() => Array.Find(_keys, key => key is { hasBeenGenerated: true, hasBeenTapped: false });

    public KeyWatcher? GetKeyByDraggable(Draggable draggable) => Array.Find(_keys, key => Find(key) == draggable.GameObject);

    /// <summary>
    /// Returns a random key of those that have not appeared yet, or null if there is none. The caller has to let the key appear.
    /// </summary>
    public KeyWatcher? GenerateRandomKey()
    {
        KeyWatcher[] left = Array.FindAll(_keys, key => key is { hasBeenGenerated: false, hasBeenTapped: false });
        return left.Length == 0 ? null : left[Chance.Range(0, left.Length)];
    }

    private void RoomManager_OnRoomLoaded()
    {
        foreach (KeyWatcher key in _keys)
        {
            if (key.hasBeenTapped) ShowIfStillHidden(key);
        }
        if (GetGeneratedKey() is not { } waiting || !BelongsHere(waiting)) return;
        if (Find(waiting) is not { } hidden)
        {
            // A child has carried the key away earlier. This happens if the hunt has begun anew, but the room was saved before that.
            Take(waiting);
            return;
        }
        hidden.IsActiveSelf = true;
        Draggable? toy = hidden.GetComponent<Draggable>();
        toy?.onPointerDown -= Key_OnPointerDown; // at a second visit, it listens already
        toy?.onPointerDown += Key_OnPointerDown;
    }

    private void Key_OnPointerDown(DownInputData press)
    {
        if (press.target is not Draggable toy) return;
        toy.onPointerDown -= Key_OnPointerDown;
        Take(GetKeyByDraggable(toy));
    }

    /// <summary>Marks a key as taken, and lets the next one appear.</summary>
    private void Take(KeyWatcher? key)
    {
        key?.hasBeenTapped = true;
        LetNextKeyAppear();
    }

    private void LetNextKeyAppear() => GenerateRandomKey()?.hasBeenGenerated = true;

    /// <summary>Shows a taken key that is still hidden in its room. This happens if the progress was saved, but the room was not.</summary>
    private void ShowIfStillHidden(KeyWatcher key)
    {
        if (Find(key) is not { IsActiveSelf: false } hidden) return;
        bool isRespawning = hidden.GetComponent<Draggable>() is { IsRespawning: true };
        if (!isRespawning) hidden.IsActiveSelf = true;
    }

    private void StartOver()
    {
        Preferences.Delete(PROGRESS);
        foreach (KeyWatcher key in _keys) key.Flags = new string(NO, KeyWatcher.FLAG_COUNT);
        LetNextKeyAppear();
    }

    /// <summary>Returns whether the key is hidden in the current room.</summary>
    private bool BelongsHere(KeyWatcher key) =>
        _rooms?.CurrentRoom is { IsLoaded: true } room && room.SaveHierarchy.GetSceneName == key.sceneReference.GetSceneName;

    /// <summary>Finds the object of a key that belongs to the current room, even while it is switched off.</summary>
    private GameObject? Find(KeyWatcher key)
    {
        if (!BelongsHere(key)) return null;
        List<CrossSceneIdentifier> identifiers =
            _rooms!.CurrentRoom!.SaveScene.GetComponents<CrossSceneIdentifier>(includeInactive: true);
        return identifiers.Find(identifier => identifier.Guid == key.keyReference.Guid)?.GameObject;
    }

    /// <summary>What the hunt knows about one key.</summary>
    [Saved]
    public class KeyWatcher
    {
        internal const int FLAG_COUNT = 2;

        public CrossSceneReference keyReference = new(); // the object of the key
        public RuntimeSceneReference sceneReference = new(); // the room in which the key is hidden
        public bool hasBeenTapped; // whether the child has taken the key
        public bool hasBeenGenerated; // whether the key has appeared in its room

        /// <summary>Both flags as text, for the preferences.</summary>
        internal string Flags
        {
            get => $"{(hasBeenTapped ? YES : NO)}{(hasBeenGenerated ? YES : NO)}";
            set
            {
                hasBeenTapped = value[0] == YES;
                hasBeenGenerated = value[^1] == YES; // in a damaged text, the last key may have a single flag
            }
        }
    }
}
