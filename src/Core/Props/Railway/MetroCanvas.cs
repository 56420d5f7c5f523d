namespace Framework.Custom;

/// <summary>
/// The map of the metro, which fills the screen. A touch on a line shows the other games of the family that lie on it. A touch on a game
/// makes the next train go there.
/// </summary>
[Saved]
public class MetroCanvas : Behaviour
{
    private const float LEAST_TOUCHABLE_ALPHA = 0.5f; // where a line's picture is more transparent, fingers go through

    public Line[] lines = [];
    public MetroGameMarker? currentMarker; // of this game; the marker sets this itself

    private readonly Outing _outing; // hides the menus while the map is open, and lets the back key close it
    private List<MetroGameMarker> _markers = [];

    public MetroCanvas() => _outing = new(this, DisableCanvas);

    /// <summary>A finger chooses a game. The arguments are the game's id and the name of its metro station.</summary>
    public event Action<int, string>? OnDestinationChecked;

    protected override void Start()
    {
        _markers = GetComponentsBelow<MetroGameMarker>(includeInactive: true);
        foreach (Line line in lines)
        {
            line.lineButton.Clicked.AddListener(() => LineClicked(line));
            line.lineButton.GetComponent<Image>()?.AlphaHitThreshold = LEAST_TOUCHABLE_ALPHA;
            line.lineButton.IsEnabled = line.Markers().Exists(marker => marker.GameObject.IsActiveSelf);
        }
    }

    protected override void WhenDestroyed() => _outing.End();

    /// <summary>Shows the map, with all lines and this game's own station.</summary>
    public void EnableCanvas()
    {
        _outing.Begin();
        ToggleButtons(true);
        GetRequiredComponent<Canvas>().IsEnabled = true;
        if (currentMarker == null) _markers.ForEach(marker => marker.SetupMarker()); // one of them sets currentMarker
        if (currentMarker != null) currentMarker.PutOutOfLine();
        else Debug.LogError("current marker is still null, data is broken", this);
        foreach (Line line in lines) line.markersParent.IsActiveSelf = false; // the child has to choose a line first
    }

    /// <summary>Closes the map.</summary>
    public void DisableCanvas()
    {
        GetRequiredComponent<Canvas>().IsEnabled = false;
        StopAllRoutines();
        _outing.End();
    }

    /// <summary>Shows the games that lie on a line.</summary>
    public void LineClicked(Line clicked)
    {
        currentMarker.OrNone()?.PutBackInLine();
        foreach (Line line in lines) line.markersParent.IsActiveSelf = line == clicked;
        foreach (MetroGameMarker marker in clicked.Markers())
        {
            if (marker.GameObject.IsActiveSelf) marker.LoadIcon();
        }
    }

    /// <summary>Chooses a game. After that, the map takes no more touches until it is opened again.</summary>
    public void DestinationChecked(int gameId, string metroRoomName)
    {
        ToggleButtons(false);
        OnDestinationChecked?.Invoke(gameId, metroRoomName);
    }

    /// <summary>Sets whether the lines and stations take touches.</summary>
    public void ToggleButtons(bool areOn)
    {
        IEnumerable<Button> buttons = lines.SelectMany(line => line.Buttons());
        foreach (Button button in buttons) button.GetComponent<Image>()?.TakesHits = areOn;
    }

    /// <summary>A line of the metro.</summary>
    [Saved]
    public class Line
    {
        public Button lineButton = null!;
        public GameObject markersParent = null!; // holds the stations on the line, and is shown once the line is chosen

        internal List<MetroGameMarker> Markers() => markersParent.GetComponentsBelow<MetroGameMarker>(includeInactive: true);

        internal IEnumerable<Button> Buttons() => markersParent.GetComponentsBelow<Button>(includeInactive: true).Prepend(lineButton);
    }
}
