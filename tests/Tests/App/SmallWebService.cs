using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Kelvo.Tests.App;

/// <summary>A service in the web that answers with the very bytes that a test has chosen, or not at all.</summary>
sealed class SmallWebService : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, port: 0);
    readonly List<string> requests = [];

    public SmallWebService()
    {
        listener.Start();

        // Beside the game, which need not run for it.
        _ = Task.Run(Serve);
    }

    public string Address => $"http://localhost:{((IPEndPoint)listener.LocalEndpoint).Port}";

    /// <summary>What comes back, head and all; empty: the line is cut. Nobody is answered before it is set.</summary>
    public TaskCompletionSource<byte[]> Answer { get; private set; } = new();

    /// <summary>What has been asked, each with its head.</summary>
    public string[] Requests
    {
        get
        {
            lock (requests)
                return [.. requests];
        }
    }

    public void Say(string text, string status = "200 OK") => Say(Encoding.UTF8.GetBytes(text), status);

    public void Say(byte[] content, string status = "200 OK") =>
        SayExactly([.. Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\nContent-Length: {content.Length}\r\nConnection: close\r\n\r\n"), .. content]);

    public void SayExactly(byte[] bytes)
    {
        if (!Answer.TrySetResult(bytes))
            (Answer = new()).SetResult(bytes);
    }

    public void Dispose() => listener.Dispose();

    async Task Serve()
    {
        try
        {
            while (true)
                _ = Serve(await listener.AcceptTcpClientAsync());
        }
        catch (Exception error) when (error is SocketException or ObjectDisposedException)
        {
            // The test is over.
        }
    }

    async Task Serve(TcpClient client)
    {
        using (client)
        {
            var stream = client.GetStream();
            var request = await Read(stream);
            lock (requests)
                requests.Add(request);

            await stream.WriteAsync(await Answer.Task);
        }
    }

    static async Task<string> Read(NetworkStream stream)
    {
        var (request, part) = ("", new byte[4096]);
        while (!IsWhole(request) && await stream.ReadAsync(part) is > 0 and var count)
            request += Encoding.ASCII.GetString(part, 0, count);
        return request;
    }

    static bool IsWhole(string request)
    {
        const string Length = "Content-Length: ";
        var end = request.IndexOf("\r\n\r\n", StringComparison.Ordinal);
        if (end < 0)
            return false;

        var length = request.Split("\r\n").FirstOrDefault(line => line.StartsWith(Length, StringComparison.Ordinal));
        return length == null || request.Length - end - 4 >= int.Parse(length[Length.Length..]);
    }
}
