/*
 * Kills a busy service six times over the same data; KillOnce throws if a call was lost or halved.
 */
using Kelvo.Tests.Service.Kills;

namespace Kelvo.Tests.Service;

public class KillTests
{
    [Fact]
    public void A_killed_service_has_kept_every_acknowledged_call_and_no_half_of_any_other()
    {
        using var run = new KillRun(seed: 7);

        for (var kill = 0; kill < 6; kill++)
            run.KillOnce(mostDeals: 300);

        // A run without acknowledged calls would have proved nothing.
        Assert.True(run.Acknowledged > 0);
    }
}
