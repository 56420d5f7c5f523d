namespace Core.Tests;

/// <summary>Tests what <see cref="Prop"/>, the base of everything that answers in a room, is told about its room.</summary>
public class PropTests : FrameworkTest
{
    [Theory, InlineData(true), InlineData(false)]
    public void A_prop_hears_once_that_its_room_is_loaded_also_if_it_was_hidden_meanwhile(bool isShown)
    {
        StartNewWorld(() =>
            new GameObject("Cuckoo") { IsActiveSelf = isShown, HideFlags = Object.NEVER_SAVE }.AddComponent<Cuckoo>());
        Cuckoo cuckoo = Find<Cuckoo>("Cuckoo");
        cuckoo.GameObject.IsActiveSelf = true;
        Tick(2);
        Assert.Equal(1, cuckoo.Visits);
    }

    private sealed class Cuckoo : Prop
    {
        public int Visits { get; private set; }

        protected override void Start() => WhenLoaded(() => Visits++);
    }
}
