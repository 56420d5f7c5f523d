using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A board on which pieces become pictures of three themes. A piece let go near its place snaps into it, and any other flies
/// back into the chest. Once all are there, two doors open.
/// </summary>
[Saved]
public class CorvelleSecondPuzzleGame : Prop
{
    private const float NEAR = 0.3f; // units
    private const float FLIES_FOR = 0.1f; // seconds
    private const float FADES_FOR = 0.5f; // seconds

    public ActionTransform hand = null!; // points at the board while a piece is out
    public Socket puzzleSocket = null!;
    public Socket chestSocket = null!;
    public SpriteRenderer doneWallpaper = null!; // the finished picture, at first transparent
    public ActionTransform leftCharacterDoor = null!;
    public ActionTransform rightCharacterDoor = null!;
    public ActionTransform teleporter = null!; // what is behind them takes fingers from then on
    public bool chestSocketCanAccept = true; // no piece is out
    public List<TargetWithName> places = [];
    public bool tobrinDone;
    public bool corvelleDone;
    public bool vessalyDone;
    public ParticleSystemEntity? puzzlePower; // comes to each place that is filled

    private Work _flight = null!;
    private SocketHandlerBase? _flying;

    protected override void Start()
    {
        _flight = new Work(this, () => IE_FlyToChest(_flying!));
        WhenReceived(puzzleSocket, PuzzleSocket_OnReceived);
    }

    private void PuzzleSocket_OnReceived(SocketHandlerBase piece)
    {
        if (places.Find(place => place.placeName == piece.Name) is not { } place) return;
        if (Vector3.Distance(place.targetPlace.Position, piece.Transform.Position) < NEAR) Accept(piece, place);
        else SendToChest(piece);
    }

    private void Accept(SocketHandlerBase piece, TargetWithName place)
    {
        puzzlePower.OrNone()?.Transform.Position = place.targetPlace.Position;
        puzzlePower.OrNone()?.Play();
        piece.Transform.Position = place.targetPlace.Position;
        piece.GetComponent<Draggable>()?.draggableCollider.IsEnabled = false;
        chestSocketCanAccept = true;
        place.hasAccepted = true;
        hand.Revert();

        if (IsComplete("tobrin")) tobrinDone = Report("Tobrin done!");
        if (IsComplete("corvelle")) corvelleDone = Report("Corvelle done!");
        if (IsComplete("vessaly")) vessalyDone = Report("Vessaly done!");
        if (tobrinDone && corvelleDone && vessalyDone) End();
    }

    private bool IsComplete(string theme)
    {
        List<TargetWithName> itsPlaces =
            places.FindAll(place => place.placeName.Contains(theme, StringComparison.OrdinalIgnoreCase));
        return itsPlaces.Count > 0 && itsPlaces.TrueForAll(place => place.hasAccepted);
    }

    private static bool Report(string success)
    {
        Debug.Log(success);
        return true;
    }

    private void End()
    {
        teleporter.GetComponentBelow<BoxCollider2D>(includeInactive: true)?.IsEnabled = true;
        leftCharacterDoor.Execute();
        rightCharacterDoor.Execute();
        new Work(this, IE_ShowWallpaper).Begin();
    }

    private void SendToChest(SocketHandlerBase piece)
    {
        _flight.Finish(); // that of another piece
        _flying = piece;
        _flight.Begin();
    }

    private IEnumerator IE_FlyToChest(SocketHandlerBase piece)
    {
        puzzleSocket.TryToRemove(piece, drop: true);
        Draggable toy = piece.GetRequiredComponent<Draggable>();
        toy.Rest();
        toy.draggableCollider.IsEnabled = false;
        Vector3 start = piece.Transform.Position;
        yield return Progress.Over(FLIES_FOR, way =>
            piece.Transform.Position = Vector3.Lerp(start, chestSocket.Transform.Position, way));
        toy.draggableCollider.IsEnabled = true;
        chestSocket.TryToReceive(piece);
        piece.SetParent(chestSocket);
    }

    private IEnumerator IE_ShowWallpaper()
    {
        Color start = doneWallpaper.GetUnlitColor();
        yield return Progress.Over(FADES_FOR, share => doneWallpaper.SetUnlitColor(Color.Lerp(start, Color.White, share)));
    }

    /// <summary>Where one piece belongs.</summary>
    [Saved]
    public class TargetWithName
    {
        public string placeName = ""; // the name of that piece, with its theme in it
        public Transform targetPlace = null!;
        public bool hasAccepted;
    }
}
