using static Content.Pictures.Club;
using static Framework.Extensions.DanceMove;

namespace Content.Music;

/// <summary>A floor on which everybody dances, from baby to grandfather, as long as somebody plays for it.</summary>
public static class DanceFloors
{
    // Where feet stay, from the middle of its front edge.
    private const float BACK = -105;
    private const float FRONT = -12;
    private const float HALF_WIDTH = 300;
    private const float HIGHEST_HIPS = -430;
    private const float A_MOVE = 0.35f; // seconds: a little less than a beat

    /// <summary>Adds a floor by the middle of its front edge, and gives what holds the dancers.</summary>
    public static Holder AddDanceFloor(this Stage room, float x, float y)
    {
        Piece floor = room.Thing("Dance floor", x, y).Layers(DanceFloor);
        floor.TouchArea(0, -58, 600, 100).Pressed().SoundsInTurn(Sounds.Play.PianoKeys).Puffs(Puff.Notes, 0, -60);

        // Not in the floor's own group, or all dancers would be drawn behind whatever stands.
        Rect air = Board.Box(0, (HIGHEST_HIPS + FRONT) / 2, 2 * HALF_WIDTH, FRONT - HIGHEST_HIPS);
        Holder dancers = new Holder(room.Joint("Dancers", x, y), air, SocketTagValues.AREA_CHARACTER_STANDING)
            .Capacity(SocketBase.UNLIMITED).TakesByPivot().WithoutPreview().Snapping(Snap.None, Snap.None);

        dancers.Zone.sortingGroup = floor.GameObject.GetRequiredComponent<SortingGroup>();

        CharacterDanceMoves dance = dancers.Add<CharacterDanceMoves>();
        dance.characterSocket = dancers.Socket;
        dance.maxDistanceToDanceOnX = Board.Units(HALF_WIDTH);
        dance.moveCoolDown = A_MOVE;
        dance.limiterCollider =
            floor.Thing("Where feet stay").GameObject.AddTrigger(Board.Box(0, (BACK + FRONT) / 2, 2 * HALF_WIDTH, FRONT - BACK));
        dance.danceMovesArray =
        [
            Move(RightHandMove.Down, LeftHandMove.Down, SocketMove.MoveLeftRight),
            Move(RightHandMove.Middle, LeftHandMove.Down, SocketMove.BodyShake),
            Move(RightHandMove.Down, LeftHandMove.Middle, SocketMove.HeadShake),
            Move(RightHandMove.Up, LeftHandMove.Up, SocketMove.MoveLeftRight),
            Move(RightHandMove.Middle, LeftHandMove.Middle, SocketMove.BodyShake),
        ];
        return dancers;
    }

    /// <summary>Adds somebody who dances already, with their feet there, from the middle of the floor's front edge.</summary>
    public static void Dancer(this Holder dancers, CastMember who, float x, float y) =>
        dancers.Person(who, x, y - who.Kind.LegLength);

    /// <summary>They dance to all that is heard there.</summary>
    public static void DanceTo(this Holder dancers, LoudnessAudioControlBase music)
    {
        CharacterDanceMoves dance = dancers.GetOrAdd<CharacterDanceMoves>();
        dancers.When(music.Started).Does(dance.StartDancing);
        dancers.When(music.Stopped).Does(dance.StopDancing);
        foreach ((int i, LoudnessAudioControlBase.LoudnessInterval band) in music.loudnessIntervals.Index())
            band.LoudnessReachedInterval.WireCall(() => dance.PlayMoveByIndex(i));
    }

    private static DanceMove Move(RightHandMove right, LeftHandMove left, SocketMove body) =>
        new() { danceMovesDuration = A_MOVE, rightHandMove = right, leftHandMove = left, socketMove = body };
}
