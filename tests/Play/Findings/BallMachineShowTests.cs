using Content.Shops;

namespace Play;

public class BallMachineShowTests() : PropTest(room => room.AddBallMachine(683, 620))
{
    [Fact]
    public void The_toy_on_show_comes_also_after_another_grew_back()
    {
        Turn();
        Turn();
        Draggable bear = Toy("teddy-bear");
        bear.respawnInterval = 1;
        bear.DestroyMe();
        Pass(3);
        Assert.Equal("teddy-bear", Part<SpriteRenderer>("Globe/Toys/teddy-bear").Sprite!.Name);

        Turn();

        Assert.True(Toy("teddy-bear").GameObject.IsActiveInHierarchy);
    }

    private void Turn()
    {
        Tap("Crank");
        Pass(2);
        Clock.LocalNow = Clock.LocalNow.AddDays(1);
        LeaveAndComeBack();
    }
}
