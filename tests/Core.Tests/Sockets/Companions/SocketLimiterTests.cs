using Framework.Extensions;
using static Core.Tests.Things;
using static Framework.Extensions.SocketLimiter;

namespace Core.Tests;

/// <summary>Tests the component that lets only some items into the socket beside it.</summary>
public class SocketLimiterTests : SocketTest
{
    [Theory]
    [InlineData(FilteringType.Include, "cup", false, true)] // a part of the name is enough, in capitals or not
    [InlineData(FilteringType.Include, "cup", true, false)] // only the whole name would do
    [InlineData(FilteringType.Include, "BlueCup", true, true)]
    [InlineData(FilteringType.Include, null, false, false)] // an empty list lets nothing in
    [InlineData(FilteringType.Exclude, "cup", false, false)]
    [InlineData(FilteringType.Exclude, null, false, true)] // an empty list keeps nothing out
    [InlineData(FilteringType.Disabled, "plate", false, true)] // the list doesn't count
    public void A_limiter_goes_by_name(FilteringType filtering, string? listed, bool isStrict, bool takesBlueCup)
    {
        Socket hook = Build(() => AddSocket(4, 4));
        SocketLimiter limiter = hook.GameObject.AddComponent<SocketLimiter>();
        limiter.limitingType = LimitingType.ByName;
        limiter.filteringType = filtering;
        limiter.nameList = listed is null ? [] : [listed];
        limiter.nameStrict = isStrict ? [true] : [];

        Assert.Equal(takesBlueCup, hook.CanHold(AddToyOnFloor(name: "BlueCup").GameObject));
    }

    [Fact]
    public void A_limiter_goes_by_held_values_or_by_age()
    {
        Socket hook = Build(() => AddSocket(4, 4));
        SocketLimiter limiter = hook.GameObject.AddComponent<SocketLimiter>();
        GameObject numberedToy = AddToyOnFloor(1).GameObject;
        GameObject adult = AddToyOnFloor(3).GameObject;
        numberedToy.AddComponent<DataHolderInt>().values = [7];
        adult.AddComponent<CharacterController>();

        limiter.dhFiltering = FilteringType.Include;
        limiter.dataHolderType = DataHolderType.Int;
        limiter.intList = [3, 7];
        Assert.True(hook.CanHold(numberedToy));
        Assert.False(hook.CanHold(adult)); // holds no number

        limiter.limitingType = LimitingType.ByCharacterAge;
        limiter.filteringType = FilteringType.Exclude;
        limiter.ageList = [CharacterAge.Adult];
        Assert.True(hook.CanHold(numberedToy));
        Assert.False(hook.CanHold(adult));
    }
}
