using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A workbench on which rubbish becomes toys. A child puts a piece of rubbish on the bench, and holds two tools over it, one after the
/// other. If there is a recipe for these tools, the rubbish becomes the toy of that recipe.
/// </summary>
[Saved]
public class RecyclingManufacture : Prop
{
    private const int UNKNOWN = -1; // what Array.IndexOf returns for something that is in no list

    public Socket recyclablesSocket = null!; // holds the rubbish
    public Zone toolsZone = null!; // a tool counts as used as soon as it is carried into this zone
    public KeyTag[] recyclableKeys = []; // the kinds of rubbish
    public KeyTag[] toolsKeys = []; // the kinds of tools
    public ManufactureTutorials tutorial = new(); // the recipes, which saves call tutorials
    public int minNumberOfTools = 2; // how many tools are used before the bench looks for a recipe
    public float zoneCoolDown = 1; // seconds after a tool in which no other tool counts
    public float timeToRecicleItem = 3; // seconds
    public ParticleSystemEntity? recycleItemEntity; // the cloud that hides the work
    public AudioClip? recycleItemClip; // not used: kept for the save format
    public AudioClip? goodToolClip; // played when the work begins
    public AudioClip? badToolClip; // played if there is no recipe for the tools
    public int _recyclableObjectIndex; // which of recyclableKeys the last rubbish was that had a kind, or UNKNOWN
    public Draggable? _currentRecyclableItem; // the rubbish on the bench

    private readonly List<int> _toolsIndexes = []; // the tools that were used on this piece of rubbish, each of them once
    private AudioController? _goodToolControl;
    private AudioController? _badToolControl;
    private GameObject? _toyTemplate; // of the toy that is being made
    private bool _isCoolingDown;
    private Work _making = null!;
    private Action? _stopWatchingTools;

    protected override void Start()
    {
        _goodToolControl = this.AllocateHere(goodToolClip);
        _badToolControl = this.AllocateHere(badToolClip);

        _making = new Work(this, IE_MakeToy, cleanUp: recyclablesSocket.EnableAllElements);
        WhenReceived(recyclablesSocket, RecyclablesSocket_OnReceived);
        WhenRemoved(recyclablesSocket, _ => StopWatchingTools());
        if (recyclablesSocket.Count > 0) WatchTools();
    }

    public void EndCoolingDown() => _isCoolingDown = false;

    private void RecyclablesSocket_OnReceived(SocketHandlerBase item)
    {
        _currentRecyclableItem = item.GetComponent<Draggable>();
        _toolsIndexes.Clear(); // these tools were used on the last piece
        if (_currentRecyclableItem?.keyTag.OrNone() is not { } kind) return;
        _recyclableObjectIndex = Array.IndexOf(recyclableKeys, kind);
        if (_recyclableObjectIndex != UNKNOWN) WatchTools();
    }

    private void WatchTools()
    {
        StopWatchingTools();
        _stopWatchingTools = WhenEntered(toolsZone, ToolsZone_OnEntered);
    }

    private void StopWatchingTools()
    {
        _stopWatchingTools?.Invoke();
        _stopWatchingTools = null;
    }

    private void ToolsZone_OnEntered(Draggable tool)
    {
        bool isRubbish = recyclableKeys.Contains(tool.keyTag); // a child is putting it on the bench, or taking it away
        if (_isCoolingDown || isRubbish) return;
        _isCoolingDown = true;
        CallLater(nameof(EndCoolingDown), zoneCoolDown);

        if (tool.keyTag.OrNone() is not { } kind) return;
        int index = Array.IndexOf(toolsKeys, kind); // a thing that is no tool counts as well, but fits no recipe
        if (!_toolsIndexes.Contains(index)) _toolsIndexes.Add(index);
        if (_toolsIndexes.Count >= minNumberOfTools) TryToMakeToy();
    }

    /// <summary>
    /// Begins to make a toy. If there is no recipe for the tools, or a toy is being made already, the tools are forgotten.
    /// </summary>
    private void TryToMakeToy()
    {
        GameObject? toy = tutorial.GetToyByToolsIndex(_recyclableObjectIndex, _toolsIndexes);
        if (toy == null || _making.IsOn)
        {
            _badToolControl?.Play();
            _toolsIndexes.Clear();
            return;
        }
        _toyTemplate = toy;
        _goodToolControl?.Play();
        recycleItemEntity.OrNone()?.Play();
        _making.Begin();
    }

    private IEnumerator IE_MakeToy()
    {
        recyclablesSocket.DisableAllElements(); // nobody can take the rubbish away while it becomes a toy
        yield return Wait.Seconds(timeToRecicleItem);
        GameObject toy = Clone(_toyTemplate!, Transform);
        toy.IsActiveSelf = true;
        toy.GetComponent<Draggable>()?.BeginFall();
        recyclablesSocket.TryToRemoveAll(drop: false);
        _currentRecyclableItem.OrNone()?.DestroyMe(forever: true, scaleDown: true, deactivate: true);
        _currentRecyclableItem = null;
        _toolsIndexes.Clear();
    }

    /// <summary>The recipes of the bench.</summary>
    [Saved]
    public class ManufactureTutorials
    {
        public Tutorial[] tutorialsByFinalProducts = [];

        /// <summary>Finds what some tools make of a piece of rubbish. The order in which the tools were used doesn't matter.</summary>
        /// <param name="recyclableIndex">The kind of the rubbish, as an index in <see cref="recyclableKeys"/>.</param>
        /// <param name="tools">The kinds of the tools, as indexes in <see cref="toolsKeys"/>. None may be there twice.</param>
        /// <returns>The template of the toy, or null if there is no recipe for these tools.</returns>
        public GameObject? GetToyByToolsIndex(int recyclableIndex, List<int> tools)
        {
            foreach (Tutorial recipe in tutorialsByFinalProducts)
            {
                bool needsJustTheseTools = recipe.toolsIndexes.Count == tools.Count && CheckIfListsCoincides(tools, recipe.toolsIndexes);
                if (needsJustTheseTools) return recipe.finalProducts.ElementAtOrDefault(recyclableIndex);
            }
            return null;
        }

        /// <summary>Returns whether a recipe needs all tools that were used. It may need others, too.</summary>
        public static bool CheckIfListsCoincides(List<int> used, List<int> known) => used.TrueForAll(known.Contains);

        /// <summary>A recipe: the same tools make another toy of each kind of rubbish.</summary>
        [Saved]
        public struct Tutorial()
        {
            public GameObject[] finalProducts = []; // the templates of the toys, in the order of recyclableKeys
            public List<int> toolsIndexes = []; // which of toolsKeys are needed
        }
    }
}
