using System.Collections.Concurrent;
using System.Reflection;
using Kelvo.Tests.Play;
using Xunit.Abstractions;
using Xunit.Sdk;

[assembly: TestFramework("Kelvo.Tests.FreshGames", "Kelvo.Tests")]

namespace Kelvo.Tests;

/// <summary>
/// Gives each class of <see cref="GameTest"/>s a copy of the game to itself: much of the game's state lies in classes, and what
/// the tests of one piece leave there would change those of others. So they can also run side by side.
/// </summary>
public sealed class FreshGames(IMessageSink diagnostics) : XunitTestFramework(diagnostics)
{
    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName assembly) =>
        new Executor(assembly, SourceInformationProvider, DiagnosticMessageSink);

    sealed class Executor(AssemblyName assembly, ISourceInformationProvider sources, IMessageSink diagnostics)
        : XunitTestFrameworkExecutor(assembly, sources, diagnostics)
    {
        protected override void RunTestCases(IEnumerable<IXunitTestCase> tests, IMessageSink results, ITestFrameworkExecutionOptions options) =>
            base.RunTestCases(tests.Select(test => IsOfTheGame(test) ? new TestOfTheGame(test, test.TestMethod, test.TestMethodArguments) : test), results, options);

        static bool IsOfTheGame(IXunitTestCase test) => test.TestMethod.TestClass.Class.ToRuntimeType().IsSubclassOf(typeof(GameTest));
    }

    /// <summary>Stands for a test until its turn has come, and then again for the same test in the copy.</summary>
    sealed class TestOfTheGame : XunitTestCase
    {
        static readonly ConcurrentDictionary<Type, GameCopy> games = [];

        readonly IXunitTestCase test = null!;

        [Obsolete("For the framework, which never needs it")]
        public TestOfTheGame()
        {
        }

        public TestOfTheGame(IXunitTestCase test, ITestMethod method, object?[]? arguments)
            : base(new NullMessageSink(), TestMethodDisplay.ClassAndMethod, TestMethodDisplayOptions.None, method, arguments) => this.test = test;

        public override Task<RunSummary> RunAsync(
            IMessageSink diagnostics, IMessageBus results, object[] constructorArguments, ExceptionAggregator errors, CancellationTokenSource cancellation)
        {
            if (TestMethod != test.TestMethod)
                return base.RunAsync(diagnostics, results, constructorArguments, errors, cancellation);

            var original = TestMethod.TestClass.Class.ToRuntimeType();
            var game = games.GetOrAdd(original, _ => new GameCopy());
            var type = game.Find(original);
            var method = new TestMethod(new TestClass(TestMethod.TestClass.TestCollection, Reflector.Wrap(type)), Reflector.Wrap(type.GetMethod(Method.Name)));

            // Data that can't be named beforehand is made in the copy too.
            XunitTestCase copy = test is XunitTheoryTestCase
                ? new XunitTheoryTestCase(diagnostics, DefaultMethodDisplay, DefaultMethodDisplayOptions, method)
                : new TestOfTheGame(test, method, TestMethodArguments?.Select(game.Find).ToArray());
            return copy.RunAsync(diagnostics, results, constructorArguments, errors, cancellation);
        }

        protected override string GetUniqueID() => test.UniqueID;
    }
}
