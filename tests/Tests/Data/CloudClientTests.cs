/*
 * Uses reflection to hold the endpoint table against the client's methods, so that neither can
 * change alone.
 */
using Kelvo.Game;
using Kelvo.Model.Cloud;

namespace Kelvo.Tests.Data;

public class CloudClientTests
{
    [Fact]
    public void The_client_has_every_endpoint_with_its_own_arguments_and_reply()
    {
        Assert.Equal(100, CloudEndpoints.All.Count);
        Assert.All(CloudEndpoints.All, endpoint =>
        {
            var operation = typeof(KelvoMicroserviceClient).GetMethod(endpoint.Name)!;
            Assert.Equal(endpoint.Reply == null ? typeof(Task) : typeof(Task<>).MakeGenericType(endpoint.Reply), operation.ReturnType);
            // Names, types and order of the parameters must all match; an endpoint without a reply
            // returns a plain Task.
            Assert.Equal(
                endpoint.Arguments,
                operation.GetParameters().Select(parameter => new CloudArgument(parameter.Name!, parameter.ParameterType)));
        });
    }
}
