using Kelvo.Tests.Service.Kills;

namespace Kelvo.Tests;

/// <summary>Tests that need a second process start this program again, with what it shall do there.</summary>
static class Program
{
    static int Main(string[] arguments)
    {
        if (arguments is not [Dealer.Command, var folder, var name])
            return 1;

        Dealer.Run(folder, name);
        return 0;
    }
}
