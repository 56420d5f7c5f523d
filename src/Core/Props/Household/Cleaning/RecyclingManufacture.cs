using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A workbench: over a piece of rubbish that lies on it, the right two tools make a toy.</summary>
[Saved]
public class RecyclingManufacture : Prop
{
    private const int UNKNOWN = -1;

    public Socket recyclablesSocket = null!;
    public Zone toolsZone = null!; // a tool works as soon as it is carried here
    public KeyTag[] recyclableKeys = [];
    public KeyTag[] toolsKeys = [];
    public ManufactureTutorials tutorial = new();
    public int minNumberOfTools = 2;
    public float zoneCoolDown = 1; // seconds after a tool in which no other counts
    public float timeToRecicleItem = 3; // seconds
    public ParticleSystemEntity? recycleItemEntity;
    public AudioClip? recycleItemClip; // only the save format asks for it
    public AudioClip? goodToolClip;
    public AudioClip? badToolClip;
    public int _recyclableObjectIndex;
    public Draggable? _currentRecyclableItem;

    private readonly List<int> _toolsIndexes = [];
    private AudioController? _goodToolControl;
    private AudioController? _badToolControl;
    private GameObject? _toy; // what is being made
    private bool _isCoolingDown;
    private Work _making = null!;
    private Action? _ignoreTools;

    protected override void Start()
    {
        _goodToolControl = this.AllocateHere(goodToolClip);
        _badToolControl = this.AllocateHere(badToolClip);

        // Nobody takes the rubbish away, or changes it for other, while it is becoming something else.
        _making = new Work(this, IE_MakeToy, rest: recyclablesSocket.EnableAllElements);
        WhenReceived(recyclablesSocket, RecyclablesSocket_OnReceived);
        WhenRemoved(recyclablesSocket, _ => WatchTools(false));
        if (recyclablesSocket.Count > 0) WatchTools(true);
    }

    public void EndCoolingDown() => _isCoolingDown = false;

    private void RecyclablesSocket_OnReceived(SocketHandlerBase item)
    {
        _currentRecyclableItem = item.GetComponent<Draggable>();
        _toolsIndexes.Clear(); // they have worked on the last one
        if (_currentRecyclableItem?.keyTag.OrNone() is not { } kind) return;
        _recyclableObjectIndex = Array.IndexOf(recyclableKeys, kind);
        if (_recyclableObjectIndex != UNKNOWN) WatchTools(true);
    }

    private void WatchTools(bool isOn)
    {
        _ignoreTools?.Invoke();
        _ignoreTools = isOn ? WhenEntered(toolsZone, ToolsZone_OnEntered) : null;
    }

    private void ToolsZone_OnEntered(Draggable tool)
    {
        if (_isCoolingDown || recyclableKeys.Contains(tool.keyTag)) return; // rubbish is put here, or taken away
        _isCoolingDown = true;
        CallLater(nameof(EndCoolingDown), zoneCoolDown);

        if (tool.keyTag.OrNone() is not { } kind) return;
        int index = Array.IndexOf(toolsKeys, kind);
        if (!_toolsIndexes.Contains(index)) _toolsIndexes.Add(index);
        if (_toolsIndexes.Count >= minNumberOfTools) TryToMakeToy();
    }

    private void TryToMakeToy()
    {
        GameObject? toy = tutorial.GetToyByToolsIndex(_recyclableObjectIndex, _toolsIndexes);
        if (toy == null || _making.IsOn)
        {
            _badToolControl?.Play();
            _toolsIndexes.Clear();
            return;
        }
        _toy = toy;
        _goodToolControl?.Play();
        recycleItemEntity.OrNone()?.Play();
        _making.Begin();
    }

    private IEnumerator IE_MakeToy()
    {
        recyclablesSocket.DisableAllElements();
        yield return Wait.Seconds(timeToRecicleItem);
        GameObject toy = Clone(_toy!, Transform);
        toy.IsActiveSelf = true;
        toy.GetComponent<Draggable>()?.BeginFall();
        recyclablesSocket.TryToRemoveAll(drop: false);
        _currentRecyclableItem.OrNone()?.DestroyMe(forever: true, scaleDown: true, deactivate: true);
        _currentRecyclableItem = null;
        _toolsIndexes.Clear();
    }

    /// <summary>The recipes.</summary>
    [Saved]
    public class ManufactureTutorials
    {
        public Tutorial[] tutorialsByFinalProducts = [];

        /// <summary>What the first recipe with these tools, in any order, makes of that rubbish; none if there is no such recipe.</summary>
        public GameObject? GetToyByToolsIndex(int recyclableIndex, List<int> tools)
        {
            foreach (Tutorial recipe in tutorialsByFinalProducts)
            {
                if (recipe.toolsIndexes.Count == tools.Count && CheckIfListsCoincides(tools, recipe.toolsIndexes))
                    return recipe.finalProducts.ElementAtOrDefault(recyclableIndex);
            }
            return null;
        }

        public static bool CheckIfListsCoincides(List<int> used, List<int> known) => used.TrueForAll(known.Contains);

        [Saved]
        public struct Tutorial()
        {
            public GameObject[] finalProducts = []; // one for each kind of rubbish
            public List<int> toolsIndexes = [];
        }
    }
}
