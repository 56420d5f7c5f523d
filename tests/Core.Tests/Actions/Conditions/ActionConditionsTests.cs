using Framework.Actions;
using Framework.Extensions;

namespace Core.Tests;

/// <summary>
/// <see cref="ActionConditions"/> raises different events for each kind of target. Here a bowl says "yum" to a bone, "no" to a ball, and
/// "hello" and "bye" to both.
/// </summary>
public class ActionConditionsTests : FrameworkTest
{
    // The indexes of the bowl's cases, in the order in which the constructor adds them.
    private const int FOR_BONE = 0;
    private const int FOR_ANYTHING = 2;
    private const int NO_CASE = 7;

    private const int BONE_MARK = 1; // the number that the bone holds, by which the bowl knows it

    public ActionConditionsTests() => Build(() =>
    {
        new GameObject("Bone").AddComponent<DataHolderInt>().values = [BONE_MARK];
        _ = new GameObject("Ball");

        // The bowl writes what it says into a diary, which is a component of the same object.
        DataHolderString diary = new GameObject("Bowl").AddComponent<DataHolderString>();
        ActionConditions bowl = diary.GameObject.AddComponent<ActionConditions>();
        bowl.AddCase(When.HeldInt.Is(BONE_MARK)).executeEvents.WritesIn(diary, "yum");
        bowl.AddCase(When.Name.Has("ball")).executeEvents.WritesIn(diary, "no");
        ActionConditions.Module anything = bowl.AddCase(When.Name.OfSource.Is("Bowl")); // the source is the bowl, whatever the target is
        anything.executeEvents.WritesIn(diary, "hello");
        anything.revertEvents.WritesIn(diary, "bye");
    });

    private static ActionConditions Bowl => Find<ActionConditions>();

    private static string Said => Find<DataHolderString>().Read();

    [Fact]
    public void Each_visitor_gets_its_own_answer_also_after_leaving()
    {
        Bowl.Execute(Find<Transform>("Bone")); // yum hello
        LeaveAndComeBack();
        Assert.Same(Find<Transform>("Bone"), Bowl.target);
        Bowl.ExecuteRevert(); // bye
        Bowl.Execute(Find<Transform>("Ball")); // no hello

        Assert.Equal("yum hello bye no hello", Said);
    }

    [Fact]
    public void A_module_counts_only_for_its_direction_and_while_it_is_enabled()
    {
        Bowl.modules[FOR_ANYTHING].type = ActionConditions.ModuleType.Revert; // it says "bye", but not "hello"
        Bowl.ModuleSetActiveAll(true); // in spite of its name, this disables them
        Bowl.ModuleExclusiveActive(NO_CASE); // all stay disabled
        Bowl.Execute(Find<Transform>("Bone"));
        Bowl.Revert();
        Assert.Equal("", Said);

        Bowl.ModuleExclusiveActive(FOR_ANYTHING);
        Bowl.ModuleToggleActive(FOR_BONE, false); // in spite of its name, this enables it
        Bowl.Execute(); // yum
        Bowl.Revert(); // bye
        Assert.Equal("yum bye", Said);
    }

    [Fact]
    public void Components_are_aimed_at_what_was_found_and_one_without_a_target_stops_nothing()
    {
        Transform bone = Find<Transform>("Bone");
        ActionGameObjectActivator hide = Bowl.GameObject.AddComponent<ActionGameObjectActivator>();
        DynamicGetComponent getter = Bowl.GameObject.AddComponent<DynamicGetComponent>();
        Bowl.modules[FOR_BONE].component = bone; // a Transform has no target that could be set
        Bowl.modules[FOR_ANYTHING].component = getter;
        Bowl.AddCase(When.IsActive.Yes).component = hide;

        // When.Name.OfSource has found the bowl, and When.IsActive the bone.
        Bowl.Execute(bone);
        Assert.Equal(1, ExpectError("Transform has no field with the name target on <b>Bowl</b>"));
        Assert.Same(Bowl.Transform, getter.target);
        Assert.Same(bone, hide.target);

        // Before a save, all targets are forgotten.
        Bowl.modules[FOR_BONE].component = null;
        Bowl.RoomManager_OnRoomBeforeSave(null);
        Assert.All([getter.target, hide.target, Bowl.target, Bowl.result], Assert.Null);
    }

    [Fact]
    public void A_bad_line_fails_its_own_module_only()
    {
        Bowl.modules[FOR_BONE].block = new RawConditions.Block("target"); // a condition has four words at least

        Bowl.Execute(Find<Transform>("Bone"));

        Assert.Equal("hello", Said);
        ExpectError("four words");
    }
}
