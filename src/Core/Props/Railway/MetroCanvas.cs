namespace Framework.Custom;

/// <summary>The map of the metro's lines. A touch on a line shows the games that lie on it, and a touch on a game goes there.</summary>
[Saved]
public class MetroCanvas : Behaviour
{
    private const float SOLID_FROM = 0.5f; // alpha

    public Line[] lines = [];
    public MetroGameMarker? currentMarker; // this game's

    private readonly Outing _outing;
    private List<MetroGameMarker> metroGameMarkers = [];

    public MetroCanvas() => _outing = new(this, DisableCanvas);

    /// <summary>A game's id, and the name of its metro room.</summary>
    public event Action<int, string>? OnDestinationChecked;

    protected override void Start()
    {
        metroGameMarkers = GetComponentsBelow<MetroGameMarker>(includeInactive: true);
        foreach (Line line in lines)
        {
            line.lineButton.Clicked.AddListener(() => LineClicked(line));
            line.lineButton.GetComponent<Image>()?.AlphaHitThreshold = SOLID_FROM;
            line.lineButton.IsEnabled = line.Markers().Exists(marker => marker.GameObject.IsActiveSelf);
        }
    }

    protected override void WhenDestroyed() => _outing.End();

    public void EnableCanvas()
    {
        _outing.Begin();
        ToggleButtons(true);
        GetRequiredComponent<Canvas>().IsEnabled = true;
        if (currentMarker == null) metroGameMarkers.ForEach(marker => marker.SetupMarker());
        if (currentMarker != null) currentMarker.PutOutOfLine();
        else Debug.LogError("current marker is still null, data is broken", this);
        foreach (Line line in lines) line.markersParent.IsActiveSelf = false;
    }

    public void DisableCanvas()
    {
        GetRequiredComponent<Canvas>().IsEnabled = false;
        StopAllRoutines();
        _outing.End();
    }

    public void LineClicked(Line clicked)
    {
        currentMarker.OrNone()?.PutBackInLine();
        foreach (Line line in lines) line.markersParent.IsActiveSelf = line == clicked;
        foreach (MetroGameMarker marker in clicked.Markers())
        {
            if (marker.GameObject.IsActiveSelf) marker.LoadIcon();
        }
    }

    public void DestinationChecked(int gameId, string metroRoomName)
    {
        ToggleButtons(false);
        OnDestinationChecked?.Invoke(gameId, metroRoomName);
    }

    /// <summary>Whether the map takes touches.</summary>
    public void ToggleButtons(bool areOn)
    {
        foreach (Button button in lines.SelectMany(line => line.Buttons())) button.GetComponent<Image>()?.TakesHits = areOn;
    }

    [Saved]
    public class Line
    {
        public Button lineButton = null!;
        public GameObject markersParent = null!;

        internal List<MetroGameMarker> Markers() => markersParent.GetComponentsBelow<MetroGameMarker>(includeInactive: true);

        internal IEnumerable<Button> Buttons() => markersParent.GetComponentsBelow<Button>(includeInactive: true).Prepend(lineButton);
    }
}
