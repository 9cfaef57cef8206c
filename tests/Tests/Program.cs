using Kelvo.Tests.Drawing;
using Kelvo.Tests.Service.Kills;

namespace Kelvo.Tests;

/// <summary>Tests that need a second process start this program again, with what it shall do there.</summary>
static class Program
{
    static int Main(string[] arguments)
    {
        switch (arguments)
        {
            case [Dealer.Command, var folder, var name]:
                Dealer.Run(folder, name);
                return 0;
            case [WindowedProgram.Command, var drawing, var display]:
                WindowedProgram.Run(drawing, display);
                return 0;
            default:
                return 1;
        }
    }
}
