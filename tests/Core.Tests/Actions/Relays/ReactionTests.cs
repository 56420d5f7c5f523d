using Framework.Actions;

namespace Core.Tests;

public class ReactionTests : EffectTest
{
    [Theory]
    [InlineData("WASH", false, true)]
    [InlineData("Wash", true, false)]
    [InlineData("Washable", true, true)]
    [InlineData("dry", false, false)]
    public void Answers_to_its_key_after_its_delay(string key, bool isStrict, bool answers)
    {
        ActionReaction sponge = Sponge(key);
        ActionReaction plate = Plate();
        sponge.SendReaction(plate.GameObject, key, isStrict, 0);
        Assert.Equal((answers, false), (sponge.isOn, plate.isOn));
        Assert.Same(answers ? plate.Transform : sponge.Transform, sponge.target);
        Pass(1);
        Assert.Equal(answers, plate.isOn);
    }

    [Theory]
    [InlineData(0, "Prop", false)]
    [InlineData(1, "Prop", true)]
    [InlineData(1, "Brush", false)]
    [InlineData(2, "Prop", false)]
    public void Reaches_a_parent_whose_conditions_hold(int levelsUp, string wantedSender, bool answers)
    {
        ActionReaction sponge = Sponge("Washable");
        ActionReaction plate = Plate();
        plate.receivers[0].conditions = When.Name.Is(wantedSender);
        sponge.SendReaction(new GameObject("Rim", plate.Transform), "Washable", true, levelsUp);
        Assert.Equal(answers, sponge.isOn);
    }

    private ActionReaction Sponge(string key) => BuildProp<ActionReaction>(it =>
    {
        it.senders = [new() { key = key, events = new() }];
        it.senders[0].events!.Wire(it.Execute).WireCall(answered => it.SetTarget(answered));
    });

    private ActionReaction Plate() => BuildProp<ActionReaction>(it =>
        it.receivers = [new() { key = "Washable", delay = 1, events = new FrameworkEventTransform().Wire(it.Execute) }]);
}
