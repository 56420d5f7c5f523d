using Framework.Actions;

namespace Core.Tests;

/// <summary>
/// An <see cref="ActionReaction"/> sends a word, the key, to another object. Reactions there that know this key answer it.
/// </summary>
public class ReactionTests : EffectTest
{
    private const float ANSWER_DELAY = 1; // seconds

    [Theory]
    [InlineData("WASH", false, true)]
    [InlineData("Wash", true, false)]
    [InlineData("Washable", true, true)]
    [InlineData("dry", false, false)]
    public void Answers_to_its_key_after_its_delay(string key, bool isStrict, bool answers)
    {
        ActionReaction sponge = AddSponge(key);
        ActionReaction plate = AddPlate();

        sponge.SendReaction(plate.GameObject, key, isStrict, nthParent: 0);
        Assert.Equal((answers, false), (sponge.isOn, plate.isOn)); // the sponge is told at once that there is an answer
        Assert.Same(answers ? plate.Transform : sponge.Transform, sponge.target);

        WaitSeconds(ANSWER_DELAY);
        Assert.Equal(answers, plate.isOn);
    }

    [Theory]
    [InlineData(0, "Prop", false)]
    [InlineData(1, "Prop", true)]
    [InlineData(1, "Brush", false)]
    [InlineData(2, "Prop", false)]
    public void Reaches_a_parent_whose_conditions_hold(int levelsUp, string wantedSender, bool answers)
    {
        ActionReaction sponge = AddSponge("Washable"); // its object is named "Prop"
        ActionReaction plate = AddPlate();
        plate.receivers[0].conditions = When.Name.Is(wantedSender);
        var rim = new GameObject("Rim", plate.Transform);

        sponge.SendReaction(rim, "Washable", strictKeyCheck: true, nthParent: levelsUp);

        Assert.Equal(answers, sponge.isOn);
    }

    // Is on after somebody has answered the key, and then has them as its target.
    private ActionReaction AddSponge(string key) => BuildProp<ActionReaction>(it =>
    {
        it.senders = [new() { key = key, events = new() }];
        it.senders[0].events!.Wire(it.Execute).WireCall(answered => it.SetTarget(answered));
    });

    // Answers the key "Washable" by being on.
    private ActionReaction AddPlate() => BuildProp<ActionReaction>(it =>
        it.receivers = [new() { key = "Washable", delay = ANSWER_DELAY, events = new FrameworkEventTransform().Wire(it.Execute) }]);
}
