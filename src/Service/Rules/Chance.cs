/*
 * Adds draws from a list to Random, with equal chances or by weight; the list must not be empty.
 */
namespace Kelvo.Service.Rules;

static class Chance
{
    extension(Random random)
    {
        public T Pick<T>(IReadOnlyList<T> all) => all[random.Next(all.Count)];

        /// <summary>The weights say how likely each is compared with the others.</summary>
        public T Pick<T>(IReadOnlyList<T> all, Func<T, double> weight)
        {
            // With weights 1 and 3 the sum is 4: a start of 0.5 falls below zero at the first
            // entry, one of 2.5 only at the second.
            var left = random.NextDouble() * all.Sum(weight);
            foreach (var each in all)
            {
                left -= weight(each);
                if (left < 0)
                    return each;
            }
            // Reached when rounding, or weights that are all zero, kept the rest from falling
            // below zero.
            return all[^1];
        }
    }
}
