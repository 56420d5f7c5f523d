namespace Framework.Extensions;

/// <summary>
/// The hunt for five keys that are hidden in as many rooms. Only one of them is there at a time: when the child takes it, the
/// next one waits in its room.
/// </summary>
/// <remarks>It outlives the rooms, and so keeps in the preferences which keys were there and which were taken.</remarks>
[Saved]
public class KeyManager : Prop
{
    private const string PROGRESS = "KeyHunt"; // a sign for each flag, key by key
    private const char YES = '1';
    private const char NO = '0';

    public KeyWatcher key1 = new();
    public KeyWatcher key2 = new();
    public KeyWatcher key3 = new();
    public KeyWatcher key4 = new();
    public KeyWatcher key5 = new();

    private KeyWatcher[] keyList = [];
    private RoomManager? roomManager;

    public bool HasBeenGenerated => Array.Exists(keyList, key => key.hasBeenGenerated);

    public bool CanGenerate => Array.Exists(keyList, key => !key.hasBeenGenerated);

    protected override void WhenCreated()
    {
        roomManager = ManagerRunner.Find<RoomManager>();
        if (roomManager is null) return;
        roomManager.OnAfterReset += BeginAnew;
        WhenGone(() => roomManager.OnAfterReset -= BeginAnew);
        WhenLoaded(RoomManager_OnRoomLoaded);
        BeforeSave(() => Preferences.SetText(PROGRESS, string.Concat(keyList.Select(key => key.Flags))));
    }

    protected override void Start()
    {
        keyList = [key1, key2, key3, key4, key5];
        string progress = Preferences.GetText(PROGRESS);
        foreach ((KeyWatcher key, char[] flags) in keyList.Zip(progress.Chunk(KeyWatcher.FLAGS))) key.Flags = new string(flags);
        if (!HasBeenGenerated) GenerateNext();
    }

    /// <summary>The one that can be found now; none once all were taken.</summary>
    public KeyWatcher? GetGeneratedKey() => Array.Find(keyList, key => key is { hasBeenGenerated: true, hasBeenTapped: false });

    public KeyWatcher? GetKeyByDraggable(Draggable draggable) => Array.Find(keyList, key => Find(key) == draggable.GameObject);

    /// <summary>Any that was not there yet; the caller marks it.</summary>
    public KeyWatcher? GenerateRandomKey()
    {
        KeyWatcher[] left = Array.FindAll(keyList, key => key is { hasBeenGenerated: false, hasBeenTapped: false });
        return left.Length == 0 ? null : left[Chance.Range(0, left.Length)];
    }

    private void RoomManager_OnRoomLoaded()
    {
        foreach (KeyWatcher key in keyList)
        {
            if (key.hasBeenTapped) ShowIfStillHidden(key);
        }
        if (GetGeneratedKey() is not { } waiting || !LiesHere(waiting)) return;
        if (Find(waiting) is not { } shown)
        {
            Take(waiting); // as it was in this world before, which a grown-up has put back after a reset
            return;
        }
        shown.IsActiveSelf = true;
        Draggable? toy = shown.GetComponent<Draggable>();
        toy?.onPointerDown -= Key_OnPointerDown;
        toy?.onPointerDown += Key_OnPointerDown;
    }

    private void Key_OnPointerDown(DownInputData press)
    {
        if (press.target is not Draggable toy) return;
        toy.onPointerDown -= Key_OnPointerDown;
        Take(GetKeyByDraggable(toy));
    }

    private void Take(KeyWatcher? key)
    {
        key?.hasBeenTapped = true;
        GenerateNext();
    }

    private void GenerateNext() => GenerateRandomKey()?.hasBeenGenerated = true;

    // The flags were kept, but the room with the taken key was not.
    private void ShowIfStillHidden(KeyWatcher key)
    {
        if (Find(key) is { IsActiveSelf: false } hidden && hidden.GetComponent<Draggable>() is not { IsRespawning: true })
            hidden.IsActiveSelf = true;
    }

    private void BeginAnew()
    {
        Preferences.Delete(PROGRESS);
        foreach (KeyWatcher key in keyList) key.Flags = new string(NO, KeyWatcher.FLAGS);
        GenerateNext();
    }

    private bool LiesHere(KeyWatcher key) =>
        roomManager?.CurrentRoom is { IsLoaded: true } room && room.SaveHierarchy.GetSceneName == key.sceneReference.GetSceneName;

    /// <summary>The key's object, if its room is the current one. It has no other way to be found while it is hidden.</summary>
    private GameObject? Find(KeyWatcher key) => !LiesHere(key) ? null
        : roomManager!.CurrentRoom!.SaveScene.GetComponents<CrossSceneIdentifier>(includeInactive: true)
            .Find(known => known.Guid == key.keyReference.Guid)?.GameObject;

    /// <summary>What is known of one key.</summary>
    [Saved]
    public class KeyWatcher
    {
        internal const int FLAGS = 2;

        public CrossSceneReference keyReference = new();
        public RuntimeSceneReference sceneReference = new(); // where it lies
        public bool hasBeenTapped;
        public bool hasBeenGenerated;

        internal string Flags
        {
            get => $"{(hasBeenTapped ? YES : NO)}{(hasBeenGenerated ? YES : NO)}";
            set
            {
                hasBeenTapped = value[0] == YES;
                hasBeenGenerated = value[^1] == YES;
            }
        }
    }
}
