using Kelvo.Engine.Files;

namespace Kelvo.Tests.Files;

public class ShippedAssetsTests() : GameTest(withAssets: true)
{
    [Fact]
    public void Nothing_is_wrong_in_the_files_that_are_shipped()
    {
        var faults = new AssetCheck(World).FindFaults();

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}
