using Framework.Extensions;
using static Content.Pictures.Club;
using static Framework.Extensions.DanceMove;

namespace Content.Music;

/// <summary>A floor on which everybody dances, from baby to grandfather, as long as somebody plays for it.</summary>
public static class DanceFloors
{
    private const float BACK = -105, FRONT = -12, HALF_WIDTH = 300; // where feet stay, from the middle of its front edge
    private const float HIGHEST_HIPS = -430;
    private const float A_MOVE = 0.45f; // seconds

    /// <summary>Adds a floor by the middle of its front edge; whoever plays for it makes it dance.</summary>
    public static (CharacterDanceMoves Dance, Holder Dancers) AddDanceFloor(this Stage room, float x, float y)
    {
        Piece floor = room.Thing("Dance floor", x, y).Layers(DanceFloor);
        floor.TouchArea(0, -58, 600, 100).Pressed().SoundsInTurn(Sounds.Play.PianoKeys).Puffs(Puff.Notes, 0, -60);

        // Not in the floor's own group, or all dancers would be drawn behind whatever stands.
        Rect air = Board.Box(0, (HIGHEST_HIPS + FRONT) / 2, 2 * HALF_WIDTH, FRONT - HIGHEST_HIPS);
        Holder dancers = new Holder(room.Joint("Dancers", x, y), air, SocketTagValues.AREA_CHARACTER_STANDING)
            .For(SocketBase.UNLIMITED).Choosy().WithoutPreview().Snapping(ReceiveData.SnapAxisMode.None, ReceiveData.SnapAxisMode.None);

        dancers.Zone.sortingGroup = floor.GameObject.GetRequiredComponent<SortingGroup>();

        CharacterDanceMoves dance = floor.Add<CharacterDanceMoves>();
        (dance.characterSocket, dance.maxDistanceToDanceOnX) = (dancers.Socket, Board.Units(HALF_WIDTH));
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
        return (dance, dancers);
    }

    private static DanceMove Move(RightHandMove right, LeftHandMove left, SocketMove body) =>
        new() { danceMovesDuration = A_MOVE, rightHandMove = right, leftHandMove = left, socketMove = body };
}
