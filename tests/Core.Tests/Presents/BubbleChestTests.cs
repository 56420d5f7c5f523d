using Framework.Actions;
using Framework.Custom;
using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>Tests the daily gift that comes in a chest in a bubble.</summary>
public class BubbleChestTests : GiftTest
{
    public BubbleChestTests() : base(new GiftScene()) => StartNewWorld(BuildBubble);

    private static DailyGiftDraggableCorvelle Gift => Find<DailyGiftDraggableCorvelle>();

    [Fact]
    public void The_chest_opens_the_bubble_rises_and_bursts_and_the_gift_drops()
    {
        Transform bubble = Find<Transform>("Bubble");
        Gifts.TryToCollectGift();
        WaitSeconds(0.6f); // the camera moves to the bubble, and the chest opens
        Assert.True(Find<Transform>("Open").GameObject.IsActiveSelf);
        Assert.Single(Find<Socket>().Elements);

        WaitSeconds(2);
        Assert.False(Find<Transform>("Open").GameObject.IsActiveSelf);
        Assert.InRange(Gift.Transform.Y, 4, 7); // it has risen with the bubble
        WaitUntil(() => bubble == null, maxSeconds: 2);
        AssertGiftComesToLieOnTheFloor();
    }

    [Theory]
    [InlineData(0)] // the camera has not arrived yet
    [InlineData(0.4f)] // the chest is open
    [InlineData(2)] // the bubble rises
    public void A_gift_whose_room_is_left_meanwhile_is_free_at_the_next_visit(float seconds)
    {
        Gifts.TryToCollectGift();
        WaitSeconds(seconds);
        LeaveAndComeBack();
        Assert.Empty(FindAll<Transform>("Bubble"));
        AssertGiftComesToLieOnTheFloor();
    }

    [Fact]
    public void Until_its_day_it_stays_in_its_bubble()
    {
        LeaveAndComeBack();
        Assert.True(Gift.notReceivedYet && Gift.Transform.IsChildOf(Find<Transform>("Bubble")));
    }

    private static void BuildBubble()
    {
        AddFloor();
        Clickable bubble = AddClickable(20, 3, name: "Bubble");
        ActionGameObjectAnimator chest = new GameObject("Chest", bubble.Transform).AddComponent<ActionGameObjectAnimator>();
        chest.gameObjects = [new("Closed", chest.Transform), new("Open", chest.Transform)];
        chest.changeInterval = 0.1f;
        GiftScene.AddGift<DailyGiftDraggableCorvelle>(AddToyForSockets(20, 3, on: AddSocket(20, 3, on: bubble)).GameObject);
    }

    private void AssertGiftComesToLieOnTheFloor()
    {
        WaitSeconds(2);
        Assert.False(Gift.notReceivedYet);
        Assert.Equal(0.5f, Gift.GetComponent<Draggable>()!.GetLowestPoint, 0.05f); // the height of the floor
    }
}
