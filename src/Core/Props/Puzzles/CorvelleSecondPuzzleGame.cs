using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A board for three jigsaw puzzles. The chest beside it hands out one piece at a time. A piece that a child lets go near its place snaps
/// into it; anywhere else on the board, it flies back into the chest. When all three pictures are complete, a pair of doors opens.
/// </summary>
/// <remarks>
/// The pictures are called "tobrin", "corvelle" and "vessaly". The name of each piece contains the word for its picture.
/// </remarks>
[Saved]
public class CorvelleSecondPuzzleGame : Prop
{
    private const float SNAP_DISTANCE = 0.3f; // units
    private const float FLIGHT_SECONDS = 0.1f;
    private const float WALLPAPER_FADE_SECONDS = 0.5f;

    public ActionTransform hand = null!; // the picture of a hand that points to the place of the piece in the chest
    public Socket puzzleSocket = null!; // the board
    public Socket chestSocket = null!;
    public SpriteRenderer doneWallpaper = null!; // the finished picture, which is transparent until all pieces are in place
    public ActionTransform leftCharacterDoor = null!;
    public ActionTransform rightCharacterDoor = null!;
    public ActionTransform teleporter = null!; // what is behind the doors; no finger can touch it until they open
    public bool chestSocketCanAccept = true; // whether the chest may hand out the next piece; CorvelleSecondPuzzleKeys sets this to false when it does
    public List<TargetWithName> places = [];

    // Whether each picture is complete.
    public bool tobrinDone;
    public bool corvelleDone;
    public bool vessalyDone;

    public ParticleSystemEntity? puzzlePower; // sparkles where a piece snaps into its place

    private Work _flightToChest = null!;
    private SocketHandlerBase? _flyingPiece; // tells _flightToChest which piece flies, as the steps of a Work take no argument

    protected override void Start()
    {
        _flightToChest = new Work(this, () => IE_FlyToChest(_flyingPiece!));
        WhenReceived(puzzleSocket, PuzzleSocket_OnReceived);
    }

    private void PuzzleSocket_OnReceived(SocketHandlerBase piece)
    {
        if (places.Find(place => place.placeName == piece.Name) is not { } place) return;
        float distance = Vector3.Distance(place.targetPlace.Position, piece.Transform.Position);
        if (distance < SNAP_DISTANCE) Accept(piece, place);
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
        hand.Revert(); // hides the hand
        CheckPictures();
    }

    private void CheckPictures()
    {
        if (IsComplete("tobrin")) MarkDone(ref tobrinDone, "Tobrin done!");
        if (IsComplete("corvelle")) MarkDone(ref corvelleDone, "Corvelle done!");
        if (IsComplete("vessaly")) MarkDone(ref vessalyDone, "Vessaly done!");
        if (tobrinDone && corvelleDone && vessalyDone) OpenDoors();
    }

    private static void MarkDone(ref bool isDone, string message)
    {
        isDone = true;
        Debug.Log(message);
    }

    /// <param name="picture">The word for the picture.</param>
    private bool IsComplete(string picture)
    {
        List<TargetWithName> itsPlaces =
            places.FindAll(place => place.placeName.Contains(picture, StringComparison.OrdinalIgnoreCase));
        return itsPlaces.Count > 0 && itsPlaces.TrueForAll(place => place.hasAccepted);
    }

    private void OpenDoors()
    {
        teleporter.GetComponentBelow<BoxCollider2D>(includeInactive: true)?.IsEnabled = true;
        leftCharacterDoor.Execute();
        rightCharacterDoor.Execute();
        new Work(this, IE_ShowWallpaper).Begin();
    }

    private void SendToChest(SocketHandlerBase piece)
    {
        _flightToChest.Finish(); // another piece may still be flying
        _flyingPiece = piece;
        _flightToChest.Begin();
    }

    private IEnumerator IE_FlyToChest(SocketHandlerBase piece)
    {
        puzzleSocket.TryToRemove(piece, drop: true);
        Draggable toy = piece.GetRequiredComponent<Draggable>();
        toy.Rest();
        toy.draggableCollider.IsEnabled = false;
        Vector3 start = piece.Transform.Position;
        yield return Progress.Over(FLIGHT_SECONDS, share =>
            piece.Transform.Position = Vector3.Lerp(start, chestSocket.Transform.Position, share));
        toy.draggableCollider.IsEnabled = true;
        chestSocket.TryToReceive(piece);
        piece.SetParent(chestSocket); // even if the chest doesn't take the piece
    }

    private IEnumerator IE_ShowWallpaper()
    {
        Color start = doneWallpaper.GetUnlitColor();
        yield return Progress.Over(WALLPAPER_FADE_SECONDS, share =>
            doneWallpaper.SetUnlitColor(Color.Lerp(start, Color.White, share)));
    }

    /// <summary>The place of one piece on the board.</summary>
    [Saved]
    public class TargetWithName
    {
        public string placeName = ""; // the name of the piece, which contains the word for its picture
        public Transform targetPlace = null!;
        public bool hasAccepted; // whether the piece is there
    }
}
